/** Lets a sheet follow the thumb that drags it down. Let go a good way below its place, it closes. */
export function closeByDragging(sheet: HTMLElement, close: () => void): () => void {
  const listening = new AbortController()
  const options = { passive: true, signal: listening.signal }
  let start: number | undefined
  let distance = 0
  const follow = (pixels: number) => {
    distance = pixels
    sheet.style.translate = pixels ? `0 ${pixels}px` : ''
  }
  sheet.addEventListener(
    'touchstart',
    ({ touches }) => {
      // Further down in a long list, the thumb scrolls it.
      start = sheet.scrollTop === 0 ? touches[0]?.clientY : undefined
    },
    options,
  )
  sheet.addEventListener(
    'touchmove',
    ({ touches }) => {
      if (start !== undefined && touches[0]) follow(Math.max(0, touches[0].clientY - start))
    },
    options,
  )
  sheet.addEventListener('touchend', () => (distance > sheet.offsetHeight / 3 ? close() : follow(0)), options)
  sheet.addEventListener('touchcancel', () => follow(0), options)
  return () => listening.abort()
}
