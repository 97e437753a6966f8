import { prefersReducedMotion } from '../platform/reduced_motion'

/**
 * Fades out a closed page. Call this just before the page's element is removed from the document: the element
 * is put back for 120 ms, and can't be used during that time.
 */
export function fadeAway(page: HTMLElement) {
  // An iframe or a video would load again when its page is put back into the document.
  if (page.inert || prefersReducedMotion() || page.querySelector('iframe, video')) return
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
