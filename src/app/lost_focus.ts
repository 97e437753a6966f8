/**
 * Moves the focus to the top page or dialog whenever it is lost. This happens when the focused element is
 * removed, disabled or covered by a new page, and when a tap misses everything while a page opens. A screen
 * reader would otherwise continue at the beginning of the document. Returns a function that stops this.
 */
export function catchLostFocus(): () => void {
  // In a separate task: moving the focus forces a layout, which takes long right after a page was rendered.
  const later = () => setTimeout(giveFocusToTop)
  const observer = new MutationObserver(later)
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] })
  document.body.addEventListener('focusout', later)
  return () => {
    observer.disconnect()
    document.body.removeEventListener('focusout', later)
  }
}

/** Does nothing while the focused element can still be used. */
function giveFocusToTop() {
  const focused = document.activeElement
  if (focused && focused !== document.body && !focused.matches(':disabled, [inert], [inert] *')) return
  const entries = document.querySelectorAll<HTMLElement>('.page-frame:not([inert]), .dialog-frame[open]')
  const top = [...entries].at(-1)
  if (top && !isCodeLoading(top)) top.focus({ preventScroll: true })
}

/** Returns true while the page's code is loading. Screen readers have no title to announce until then. */
export function isCodeLoading(page: HTMLElement) {
  return page.firstElementChild?.className === 'page-waiting'
}
