/** Whether a text at the back-end is one that was sent: it may have lost the blanks around it, or be none for an empty one. */
export function isSameText(kept: string | undefined, sent: string | undefined): boolean {
  return (kept ?? '').trim() === (sent ?? '').trim()
}
