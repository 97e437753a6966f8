import { signal } from '@preact/signals'
import type { WebView } from '../host/phone'
import { bytesOf } from './files'

export const lines = ['works', 'dead', 'none'] as const
/** On a dead line nothing gets through, though the phone calls itself connected: its data pack is spent. */
export type Line = (typeof lines)[number]

/** A write as the framework's bridge hands it to the phone. Limits are in milliseconds; without them it waits for ever. */
export interface NativeRequest {
  url: string
  method: string
  headers: Record<string, string>
  /** A form comes in pieces, anything else as the text that goes out. */
  data?: string | FormPiece[]
  connectTimeout?: number
  readTimeout?: number
  disableRedirects?: boolean
}

type FormPiece =
  | { type: 'string'; key: string; value: string }
  | { type: 'base64File'; key: string; value: string; fileName: string; contentType: string }

const interceptor = '/_capacitor_http_interceptor_'

/** Where the phone answers for an address in the world. */
export function wayTo(address: string) {
  return `${interceptor}?u=${encodeURIComponent(address)}`
}

/** The phone's way into the world: pages read through the web view, and write through the phone's own HTTP. */
export class Network {
  readonly #line = signal<Line>('works')

  /** `onEnd` hears of every request's end. */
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

  /** A page can't call a write back: it goes on until it is answered, or one of its own limits ends it. */
  readonly http = {
    request: async (request: NativeRequest) => {
      try {
        if (this.line === 'none') throw new Error(`Unable to resolve host "${new URL(request.url).host}"`)
        if (this.line === 'dead') return await silence(request.connectTimeout)
        return await Promise.race([exchange(request), silence(request.readTimeout)])
      } finally {
        this.onEnd()
      }
    },
  }

  /** Called before the framework's bridge lays its own `fetch` over the page's. */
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

async function exchange({ url, method, headers, data, disableRedirects }: NativeRequest) {
  const isForm = Array.isArray(data)
  const given = new Headers(headers)
  // A browser sends only its own name, and makes the mark between the pieces of a form by itself.
  given.set('x-cap-user-agent', headers['User-Agent'] ?? '')
  if (isForm) given.delete('content-type')
  const response = await fetch(wayTo(url), {
    method,
    headers: given,
    body: isForm ? formOf(data) : data,
    redirect: disableRedirects ? 'manual' : 'follow',
  })
  const text = await response.text()
  return {
    url,
    // A browser keeps to itself which redirect it hasn't followed.
    status: response.type === 'opaqueredirect' ? 302 : response.status,
    headers: Object.fromEntries(response.headers),
    data: response.headers.get('content-type')?.includes('application/json') ? parsed(text) : text,
  }
}

function formOf(pieces: FormPiece[]) {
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

/** What only calls itself JSON comes as a text. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Fails once the limit is over; without one, or with 0, it never ends. */
function silence(limit = 0) {
  return new Promise<never>((_, reject) => {
    if (limit > 0) setTimeout(() => reject(new Error('timeout')), limit)
  })
}

function abortOf(signal: AbortSignal | null | undefined) {
  return new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason))
  })
}
