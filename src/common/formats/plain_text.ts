/**
 * Returns the text of an HTML description. It is parsed twice, because the back-end escapes its entities
 * twice. The parsed documents are never added to the page, so nothing in them runs or loads.
 */
export function plainText(html: string): string {
  const body = parse(html).body.textContent ?? ''
  return parse(body).documentElement.textContent ?? ''
}

function parse(html: string) {
  return new DOMParser().parseFromString(html, 'text/html')
}
