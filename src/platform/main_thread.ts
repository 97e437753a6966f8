/** Lets the page react to taps and repaint before long work continues. */
export async function yieldToBrowser() {
  if ('scheduler' in globalThis) await scheduler.postTask(() => undefined)
  else await new Promise(resolve => setTimeout(resolve))
}

/** Resolves when the screen shows the latest changes. */
export function nextPaint(): Promise<void> {
  return new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}
