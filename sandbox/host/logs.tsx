import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import type { LoggedRequest } from '../backend/backend'
import type { Host, LoggedMessage } from './host'
import { useNews } from './use_news'

/** Older entries are still in `host.log` and at `/control/requests`. */
const shownAtMost = 200

/** Messages that the module sends before each request. Shown one by one, they would hide the others. */
const askedByEachRequest = ['get_jwt', 'get_user_id', 'to_user_agent', 'get_version_code', 'get_flavor']

export function MessageLog({ host }: { host: Host }) {
  useNews(host)
  return (
    <Log title="Messages to the host" count={host.log.length}>
      {folded(newestFirst(host.log)).map(([{ number, entry }, ...more]) =>
        more.length > 0 ? (
          <LogEntry
            key={number}
            title={`${entry.method} and ${more.length} more for requests`}
            details={[entry, ...more.map(other => other.entry)].map(({ method }) => method).join('\n')}
          />
        ) : (
          <LogEntry key={number} title={entry.method} details={entry.argument} />
        ),
      )}
    </Log>
  )
}

/** Groups consecutive messages that only serve requests. Every other message is a group of its own. */
function folded(entries: { number: number; entry: LoggedMessage }[]) {
  const isRoutine = ({ entry }: (typeof entries)[number]) => askedByEachRequest.includes(entry.method)
  const groups: [(typeof entries)[number], ...typeof entries][] = []
  for (const entry of entries) {
    const last = groups.at(-1)
    if (last && isRoutine(last[0]) && isRoutine(entry)) last.push(entry)
    else groups.push([entry])
  }
  return groups
}

export function RequestLog({ host }: { host: Host }) {
  const [requests, setRequests] = useState<LoggedRequest[]>([])
  const news = useNews(host)
  useEffect(() => {
    const reading = new AbortController()
    fetch('/control/requests', { signal: reading.signal })
      .then(response => response.json())
      .then(setRequests, () => undefined)
    return () => reading.abort()
  }, [news])
  return (
    <Log title="Requests to the back-end" count={requests.length}>
      {newestFirst(requests).map(({ number, entry }) => (
        <LogEntry
          key={number}
          title={`${entry.method} ${entry.path}`}
          status={entry.status ?? '…'}
          details={detailsOf(entry)}
        />
      ))}
    </Log>
  )
}

function newestFirst<Entry>(entries: readonly Entry[]) {
  const numbered = entries.map((entry, number) => ({ number, entry }))
  return numbered.slice(-shownAtMost).reverse()
}

function detailsOf({ query, fields, files, json, headers }: LoggedRequest) {
  const { authorization, 'portal-name': portal, 'version-code': version, 'user-id': user } = headers
  return {
    ...(Object.keys(query).length > 0 && { query }),
    ...(fields.length > 0 && { fields }),
    ...(files.length > 0 && { files }),
    ...(json !== undefined && { json }),
    headers: { 'portal-name': portal, 'version-code': version, 'user-id': user, authorization },
  }
}

function Log({ title, count, children }: { title: string; count: number; children: ComponentChildren }) {
  return (
    <section class="panel log">
      <h2>
        {title} <small>{count}</small>
      </h2>
      <div class="log-entries">{count > 0 ? children : <p class="quiet">None so far.</p>}</div>
    </section>
  )
}

interface LogEntryProps {
  title: string
  status?: number | string
  details: unknown
}

function LogEntry({ title, status, details }: LogEntryProps) {
  const line = (
    <>
      <span class="log-title">{title}</span>
      {status !== undefined && (
        <b class={typeof status === 'number' && status >= 400 ? 'refused' : undefined}>{status}</b>
      )}
    </>
  )
  if (details === undefined) return <p class="log-line">{line}</p>
  return (
    <details>
      <summary class="log-line">{line}</summary>
      <pre>{readable(details)}</pre>
    </details>
  )
}

/** Formats details for reading. Most arguments are JSON text, which is parsed first. */
function readable(details: unknown) {
  if (typeof details !== 'string') return JSON.stringify(details, undefined, 2)
  try {
    return JSON.stringify(JSON.parse(details), undefined, 2)
  } catch {
    return details
  }
}
