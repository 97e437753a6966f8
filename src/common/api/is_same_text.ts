/** Returns true if the text that the back-end has stored is the text that was sent. */
export function isSameText(kept: string | undefined, sent: string | undefined): boolean {
  return comparableText(kept) === comparableText(sent)
}

/** Returns the text in a comparable form, since the back-end may trim a text or leave out an empty one. */
export function comparableText(text: string | undefined): string {
  return (text ?? '').trim()
}
