import { wantsLessMotion } from '../platform/less_motion'

/**
 * Called while a page's element is about to be removed: it stays in sight for a blink. Its state has ended, so what
 * fades is a picture of it.
 */
export function fadeAway(page: HTMLElement) {
  // Put back into the document, a frame or a video would load once more.
  if (page.inert || wantsLessMotion() || page.querySelector('iframe, video')) return
  const scrolled = [...page.querySelectorAll('*')].flatMap(element =>
    element.scrollTop || element.scrollLeft
      ? { element, top: element.scrollTop, left: element.scrollLeft }
      : [],
  )
  queueMicrotask(() => {
    page.classList.add('leaving')
    page.inert = true
    page.ariaHidden = 'true'
    document.body.append(page)
    for (const { element, top, left } of scrolled) element.scrollTo({ top, left, behavior: 'instant' })
    setTimeout(() => page.remove(), 120)
  })
}
