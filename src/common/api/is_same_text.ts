/** Returns true if the text that the back-end has stored is the text that was sent. */
export function isSameText(stored: string | undefined, sent: string | undefined): boolean {
  return comparableText(stored) === comparableText(sent)
}

/** Returns the text in a comparable form, since the back-end may trim a text or leave out an empty one. */
export function comparableText(text: string | undefined): string {
  return (text ?? '').trim()
}
