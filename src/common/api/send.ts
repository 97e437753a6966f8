import type { Owner } from '../host/owner'
import { NoAnswer, OwnerHasLeft } from './api_failure'
import { type Fields, withQuery } from './form_and_query'
import { type JsonInput, toJsonText } from './json_text'
import { knownFailures } from './known_failures'
import { isLineSilent } from './line'
import { compareClocks } from './phone_clock'

/** A form, or a map that is sent as JSON. */
export type Body = FormData | { readonly [name: string]: JsonInput }

export interface Request {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  url: string
  query?: Fields
  body?: Body
}

/** How long the other side may stay silent, in milliseconds. */
export const usualSilence = 50_000

/** Reading an ID card and comparing a face takes its time. */
export const silenceLimitOf = (url: string) => (url.includes('v1/ekyc/') ? 120_000 : usualSilence)

/** Bytes a millisecond that even the slowest link gets through; a large picture is given the time it needs. */
const slowestUpload = 4

/** Bytes. A catalogue arrives in pieces of megabytes, and the browser decodes those many times slower than small ones. */
const decodedAtOnce = 65_536

/** What came back, whatever its status. */
export class Reply {
  #body: unknown

  constructor(
    readonly status: number,
    readonly text: string,
  ) {}

  get isSuccess(): boolean {
    return this.status >= 200 && this.status <= 299
  }

  /** Above 500 something speaks that stands before the back-end, and can't tell how far the request has come. */
  get isAnswer(): boolean {
    return this.status <= 500
  }

  /** The body read as JSON. The parser's own failure would carry some of it into a log. */
  get body(): unknown {
    try {
      this.#body ??= JSON.parse(this.text)
    } catch {
      throw new SyntaxError('the reply is no JSON')
    }
    return this.#body
  }
}

/** The cause of a failure when the other side has kept silent for too long, not the line broken. */
export class Silence extends Error {}

/**
 * Sends one request for the owner who has made it. Once he has left it isn't sent any more, and whatever comes of it
 * fails with `OwnerHasLeft`. Else it fails only without its headers or a reply. A redirect that isn't followed has a
 * status of its own, or 0.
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
    owner.insist()
    reply = await exchange(request, given, redirect)
  } catch (error) {
    owner.insist()
    throw error
  }
  if (owner.hasLeft) throw new OwnerHasLeft(reply.isSuccess ? reply : undefined)
  return reply
}

async function exchange(
  { method, url, query, body }: Request,
  headers: Record<string, string>,
  redirect: 'follow' | 'manual',
): Promise<Reply> {
  const silenceLimit = silenceLimitOf(url)
  const isForm = body instanceof FormData
  const abort = new AbortController()
  const giveUp = () => abort.abort()
  const askedAt = Date.now()
  try {
    const response = await within(
      silenceLimit + (isForm ? sizeOf(body) / slowestUpload : 0),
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
    isLineSilent.value = false
    compareClocks(response.headers.get('date'), askedAt)
    return new Reply(response.status, await textOf(response, silenceLimit, giveUp))
  } catch (cause) {
    throw new NoAnswer(knownFailures.generic, { cause })
  }
}

/** Only silence ends it: a large catalogue on a slow link may take its time. */
async function textOf(response: Response, silenceLimit: number, giveUp: () => void) {
  if (!response.body) return ''
  const reader = response.body.getReader()
  const decoder = new TextDecoder()
  let text = ''
  for (;;) {
    const { done, value } = await within(silenceLimit, reader.read(), giveUp)
    if (done) return text + decoder.decode()
    for (let at = 0; at < value.length; at += decodedAtOnce) {
      text += decoder.decode(value.subarray(at, at + decodedAtOnce), { stream: true })
    }
  }
}

/** The phone's own sender pays no heed to an abort, so the wait ends by itself. */
async function within<Value>(limit: number, work: Promise<Value>, giveUp: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Silence(`nothing came for ${limit} ms`))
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
