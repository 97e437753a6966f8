import { signal } from '@preact/signals'
import type { WebView } from '../host/phone'
import { bytesOf } from './files'

export const lines = ['works', 'dead', 'none'] as const
/** With "dead", the phone reports a connection, but nothing gets through, as with a used-up data pack. */
export type Line = (typeof lines)[number]

/**
 * A write request, as Capacitor's bridge passes it to the phone. Timeouts are in milliseconds. Without a
 * timeout, the phone waits forever.
 */
export interface NativeRequest {
  url: string
  method: string
  headers: Record<string, string>
  /** A form as a list of its fields, any other body as text. */
  data?: string | FormField[]
  connectTimeout?: number
  readTimeout?: number
  disableRedirects?: boolean
}

type FormField =
  | { type: 'string'; key: string; value: string }
  | { type: 'base64File'; key: string; value: string; fileName: string; contentType: string }

const interceptor = '/_capacitor_http_interceptor_'

/** Returns the local URL through which the phone reaches an address on the internet. */
export function proxyUrl(address: string) {
  return `${interceptor}?u=${encodeURIComponent(address)}`
}

/** Simulates the phone's network. Pages read through the web view and write through native HTTP. */
export class Network {
  readonly #line = signal<Line>('works')

  /** `onEnd` is called whenever a request has ended. */
  constructor(private readonly onEnd: () => void) {}

  get line() {
    return this.#line.value
  }

  set line(line: Line) {
    this.#line.value = line
  }

  get status() {
    const connected = this.line !== 'none'
    return { connected, connectionType: connected ? 'cellular' : 'none' }
  }

  readonly plugin = { getStatus: () => this.status }

  /** Sends write requests. A page can't abort them: only a reply or their own timeout ends them. */
  readonly http = {
    request: async (request: NativeRequest) => {
      try {
        if (this.line === 'none') throw new Error(`Unable to resolve host "${new URL(request.url).host}"`)
        if (this.line === 'dead') return await rejectAfter(request.connectTimeout)
        return await Promise.race([sendRequest(request), rejectAfter(request.readTimeout)])
      } finally {
        this.onEnd()
      }
    },
  }

  /** Makes the page's `fetch` depend on `line`. Must be called before Capacitor's bridge replaces `fetch`. */
  start(view: WebView) {
    const send = view.fetch.bind(view)
    view.fetch = async (address, options) => {
      const isOutside = String(address).includes(interceptor)
      if (isOutside && this.line === 'none') throw new view.TypeError('Failed to fetch')
      if (isOutside && this.line === 'dead') return abortOf(options?.signal)
      try {
        return await send(address, options)
      } finally {
        this.onEnd()
      }
    }
  }
}

async function sendRequest({ url, method, headers, data, disableRedirects }: NativeRequest) {
  const isForm = Array.isArray(data)
  const given = new Headers(headers)
  // The browser always sends its own `User-Agent`, so the module's is sent in another header. The browser
  // also sets the content type of a form, since it chooses the boundary between the fields.
  given.set('x-cap-user-agent', headers['User-Agent'] ?? '')
  if (isForm) given.delete('content-type')
  const response = await fetch(proxyUrl(url), {
    method,
    headers: given,
    body: isForm ? formOf(data) : data,
    redirect: disableRedirects ? 'manual' : 'follow',
  })
  const text = await response.text()
  return {
    url,
    // The browser hides the status of a redirect that it hasn't followed.
    status: response.type === 'opaqueredirect' ? 302 : response.status,
    headers: Object.fromEntries(response.headers),
    data: response.headers.get('content-type')?.includes('application/json') ? parsed(text) : text,
  }
}

function formOf(pieces: FormField[]) {
  const form = new FormData()
  for (const piece of pieces) {
    if (piece.type === 'string') form.append(piece.key, piece.value)
    else {
      const { key, value, fileName, contentType } = piece
      form.append(key, new File([bytesOf(value)], fileName, { type: contentType }))
    }
  }
  return form
}

/** Returns the text itself if it isn't valid JSON. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Rejects after `limit` milliseconds. Never settles if the limit is 0 or missing. */
function rejectAfter(limit = 0) {
  return new Promise<never>((_, reject) => {
    if (limit > 0) setTimeout(() => reject(new Error('timeout')), limit)
  })
}

function abortOf(signal: AbortSignal | null | undefined) {
  return new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason))
  })
}
