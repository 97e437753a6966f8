/** Lets the page answer taps and paint before a long work goes on. */
export async function breathe() {
  if ('scheduler' in globalThis) await scheduler.postTask(() => undefined)
  else await new Promise(resolve => setTimeout(resolve))
}

/** Ends when the screen shows what has changed by now. */
export function nextPaint(): Promise<void> {
  return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}
