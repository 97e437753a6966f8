import type { Owner } from '../host/owner'
import { NoReply, OwnerSignedOut } from './api_failure'
import { isBackEndSilent } from './back_end_silence'
import { type Fields, withQuery } from './form_and_query'
import { type JsonInput, toJsonText } from './json_text'
import { knownFailures } from './known_failures'
import { compareClocks } from './phone_clock'

/** A form, or an object that is sent as JSON. */
export type Body = FormData | { readonly [name: string]: JsonInput }

export interface Request {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  url: string
  query?: Fields
  body?: Body
  /** See `PosClient.postPatiently`. */
  isPatient?: boolean
}

/** Milliseconds that a request waits for data from the back-end before it fails. */
export const defaultTimeout = 50_000

/** Milliseconds after which a change fails, so that the owner can use the page again if the line has died. */
const changeTimeout = 20_000

/**
 * True after a request that took longer than that, until a change is answered faster. Changes then have the
 * usual time: on a slow line, the second tap would otherwise fail like the first one.
 */
let isLineSlow = false

/** Returns the limit for an address. Reading an ID card and comparing a face take longer. */
export const timeoutOf = (url: string) => (url.includes('v1/ekyc/') ? 120_000 : defaultTimeout)

/** Bytes per millisecond on the slowest connection. Gives a large picture the time that it needs. */
const slowestUpload = 4

/** Bytes to decode at once. The browser decodes a catalogue in large chunks many times slower. */
const decodedAtOnce = 65_536

/** A reply with any HTTP status. */
export class Reply {
  #body: unknown

  constructor(
    readonly status: number,
    readonly text: string,
  ) {}

  get isSuccess(): boolean {
    return this.status >= 200 && this.status <= 299
  }

  /**
   * True if the back-end itself has replied. A status above 500 comes from a server in front of it, which
   * can't know whether the request was processed.
   */
  get isFromBackEnd(): boolean {
    return this.status <= 500
  }

  /** The body as JSON. The parser's own error isn't thrown: it would put part of the body into a log. */
  get body(): unknown {
    try {
      this.#body ??= JSON.parse(this.text)
    } catch {
      throw new SyntaxError('the reply is no JSON')
    }
    return this.#body
  }
}

/** The cause of a failure if no data came for too long. A broken connection has another cause. */
export class TimeoutError extends Error {}

/**
 * Sends a request for the owner who made it. If the owner has left, sends nothing more and throws
 * `OwnerSignedOut`, even if there is a reply. Otherwise throws only if `headers` rejects or no reply comes. A
 * redirect that isn't followed is returned with its own status, or 0.
 */
export async function send(
  request: Request,
  owner: Owner,
  headers: Promise<Record<string, string>>,
  redirect: 'follow' | 'manual',
): Promise<Reply> {
  let reply: Reply
  try {
    const given = await headers
    owner.assertSignedIn()
    reply = await exchange(request, given, redirect)
  } catch (error) {
    owner.assertSignedIn()
    throw error
  }
  if (owner.hasSignedOut) throw new OwnerSignedOut(reply.isSuccess ? reply : undefined)
  return reply
}

async function exchange(
  { method, url, query, body, isPatient }: Request,
  headers: Record<string, string>,
  redirect: 'follow' | 'manual',
): Promise<Reply> {
  const timeout = timeoutOf(url)
  const isForm = body instanceof FormData
  const uploadTime = isForm ? sizeOf(body) / slowestUpload : 0
  const isChange = method !== 'GET'
  const needsTime = isPatient || isLineSlow || uploadTime > 5000 || timeout > defaultTimeout
  const abort = new AbortController()
  const giveUp = () => abort.abort()
  const askedAt = Date.now()
  const isLate = () => Date.now() - askedAt >= changeTimeout
  try {
    const response = await within(
      isChange && !needsTime ? changeTimeout : timeout + uploadTime,
      fetch(withQuery(url, query), {
        method,
        headers:
          body && !isForm ? { ...headers, 'content-type': 'application/json; charset=utf-8' } : headers,
        body: body && !isForm ? toJsonText(body) : body,
        redirect,
        cache: 'no-store',
        signal: abort.signal,
      }),
      giveUp,
    )
    isBackEndSilent.value = false
    if (isChange || isLate()) isLineSlow = isLate()
    compareClocks(response.headers.get('date'), askedAt)
    return new Reply(response.status, await textOf(response, timeout, giveUp))
  } catch (cause) {
    const hasHung = isChange && isLate()
    if (hasHung) isLineSlow = true
    throw new NoReply(hasHung ? knownFailures.unknownAttempt : knownFailures.generic, { cause })
  }
}

/** Reads the body. Gives up only if no data comes for too long: a large catalogue may take minutes in all. */
async function textOf(response: Response, timeout: number, giveUp: () => void) {
  if (!response.body) return ''
  const reader = response.body.getReader()
  const decoder = new TextDecoder()
  let text = ''
  for (;;) {
    const { done, value } = await within(timeout, reader.read(), giveUp)
    if (done) return text + decoder.decode()
    for (let at = 0; at < value.length; at += decodedAtOnce) {
      text += decoder.decode(value.subarray(at, at + decodedAtOnce), { stream: true })
    }
  }
}

/** Rejects after `limit` milliseconds by itself, since the phone's native HTTP client ignores an abort. */
async function within<Value>(limit: number, work: Promise<Value>, giveUp: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TimeoutError(`nothing came for ${limit} ms`))
      giveUp()
    }, limit)
  })
  try {
    return await Promise.race([work, silence])
  } finally {
    clearTimeout(timer)
  }
}

function sizeOf(form: FormData) {
  const sizes = [...form.values()].map(value => (typeof value === 'string' ? value.length : value.size))
  return sizes.reduce((sum, size) => sum + size, 0)
}
