import DOMPurify from 'dompurify'

/** Removes everything from the HTML that could run as a script. */
export function purifyHtml(html: string): string {
  return DOMPurify.sanitize(html, { ADD_ATTR: ['target'] })
}
