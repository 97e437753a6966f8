/**
 * The plain text of an HTML text. It is read twice, because descriptions arrive with their character references escaped
 * once more. The parsed documents never become part of the page, so nothing in them runs or loads.
 */
export function plainText(html: string): string {
  const body = parse(html).body.textContent ?? ''
  return parse(body).documentElement.textContent ?? ''
}

function parse(html: string) {
  return new DOMParser().parseFromString(html, 'text/html')
}
