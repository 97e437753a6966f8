/** True when the text at the back-end is the text that was sent. */
export function isSameText(kept: string | undefined, sent: string | undefined): boolean {
  return comparableText(kept) === comparableText(sent)
}

/** The back-end may trim a text, and store an empty text as none. */
export function comparableText(text: string | undefined): string {
  return (text ?? '').trim()
}
