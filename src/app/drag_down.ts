/**
 * Lets the owner drag `element` down while `scroller` is at its top. On release, `onRelease` gets the
 * distance in pixels; if it returns false, the element moves back. Returns a function that stops listening.
 */
export function followDragDown(
  element: HTMLElement,
  onRelease: (distance: number) => boolean,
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
  element.addEventListener('touchend', () => onRelease(distance) || follow(0), options)
  element.addEventListener('touchcancel', () => follow(0), options)
  return () => listening.abort()
}

/** Closes a sheet when the owner drags it down by more than a third of its height. */
export function closeByDragging(sheet: HTMLElement, close: () => void): () => void {
  return followDragDown(sheet, distance => {
    const isFar = distance > sheet.offsetHeight / 3
    if (isFar) close()
    return isFar
  })
}
