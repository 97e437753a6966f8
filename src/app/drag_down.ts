/**
 * Lets a thumb drag an element down that is scrolled to its top; further down it scrolls. `letGo` hears how far below
 * its place the element was, and tells whether it stays there.
 */
export function followDragDown(
  element: HTMLElement,
  letGo: (distance: number) => boolean,
  scroller = element,
): () => void {
  const listening = new AbortController()
  const options = { passive: true, signal: listening.signal }
  let start: number | undefined
  let distance = 0
  const follow = (pixels: number) => {
    distance = pixels
    element.style.translate = pixels ? `0 ${pixels}px` : ''
  }
  element.addEventListener(
    'touchstart',
    ({ touches }) => {
      start = scroller.scrollTop === 0 ? touches[0]?.clientY : undefined
    },
    options,
  )
  element.addEventListener(
    'touchmove',
    ({ touches }) => {
      if (start !== undefined && touches[0]) follow(Math.max(0, touches[0].clientY - start))
    },
    options,
  )
  element.addEventListener('touchend', () => letGo(distance) || follow(0), options)
  element.addEventListener('touchcancel', () => follow(0), options)
  return () => listening.abort()
}

/** A sheet that is let go a good way below its place closes. */
export function closeByDragging(sheet: HTMLElement, close: () => void): () => void {
  return followDragDown(sheet, distance => {
    const isFar = distance > sheet.offsetHeight / 3
    if (isFar) close()
    return isFar
  })
}
