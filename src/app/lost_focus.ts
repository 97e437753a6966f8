/**
 * What has the focus may be removed or disabled, or end up under a new page, and a tap may fall beside all entries while
 * one opens. The entry on top takes the focus then: a screen reader goes on there, and not at the beginning of the
 * document.
 */
export function catchLostFocus(): () => void {
  // To give the focus costs a layout: after a page was drawn, that is work enough for a task of its own.
  const later = () => setTimeout(giveFocusToTop)
  const observer = new MutationObserver(later)
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] })
  document.body.addEventListener('focusout', later)
  return () => {
    observer.disconnect()
    document.body.removeEventListener('focusout', later)
  }
}

/** Only where nothing that can be reached has it. */
function giveFocusToTop() {
  const focused = document.activeElement
  if (focused && focused !== document.body && !focused.matches(':disabled, [inert], [inert] *')) return
  const entries = document.querySelectorAll<HTMLElement>('.page-frame:not([inert]), .dialog-frame[open]')
  const top = [...entries].at(-1)
  if (top && !isWaiting(top)) top.focus({ preventScroll: true })
}

/** The page has no content yet, and so no name that could be read out. */
export function isWaiting(page: HTMLElement) {
  return page.firstElementChild?.className === 'page-waiting'
}
