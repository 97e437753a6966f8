import type { ApiRequest } from '../api_request.ts'

/**
 * Returns the address of a gateway's terms. The module shows no page of its own origin in a frame, so the
 * address contains the machine's other name: `127.0.0.1` in place of `localhost`, or the reverse.
 */
export function termsAddress({ headers }: ApiRequest, key: string) {
  const [name, port = '80'] = (headers.get('host') ?? 'localhost').split(':')
  return `http://${name === 'localhost' ? '127.0.0.1' : 'localhost'}:${port}/terms/${key}`
}

export function answerTerms(address: string): Response {
  const name = address.slice('/terms/'.length).replace(/\W/g, '')
  const clauses = Array.from(
    { length: 12 },
    (_, index) => `<p>${index + 1}. The merchant takes payments for goods that he has, and sends them.</p>`,
  )
  const html = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Terms</title><body style="font: 16px sans-serif; padding: 16px"><h1>Terms of ${name}</h1>${clauses.join('')}`
  return new Response(html, { headers: { 'content-type': 'text/html; charset=utf-8' } })
}
