import DOMPurify from 'dompurify'

/** Takes out all that could run. */
export function purifyHtml(html: string): string {
  return DOMPurify.sanitize(html, { ADD_ATTR: ['target'] })
}
