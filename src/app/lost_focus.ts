/**
 * What has the focus may be removed, or end up under a new page. The entry on top takes it then: a screen reader goes
 * on there, and not at the beginning of the document.
 */
export function catchLostFocus(): () => void {
  const observer = new MutationObserver(() => {
    const focused = document.activeElement
    if (focused && focused !== document.body && !focused.closest('[inert]')) return
    const entries = document.querySelectorAll<HTMLElement>('.page-frame:not([inert]), .dialog-frame[open]')
    const top = [...entries].at(-1)
    if (top && !isWaiting(top)) top.focus({ preventScroll: true })
  })
  observer.observe(document.body, { childList: true, subtree: true })
  return () => observer.disconnect()
}

/** The page has no content yet, and so no name that could be read out. */
export function isWaiting(page: HTMLElement) {
  return page.firstElementChild?.className === 'page-waiting'
}
