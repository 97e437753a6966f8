declare global {
  interface Window {
    /** Calls `start`. Resolves with the milliseconds until `isThere` returns true for the painted frame. */
    timeUntilPainted(start: () => void, isThere: (frame: Document) => unknown): Promise<number>
  }
}

/** Adds `window.timeUntilPainted` to a page. Pass it to `addInitScript`. */
export function provideStopwatch() {
  window.timeUntilPainted = async (start, isThere) => {
    const began = performance.now()
    start()
    for (;;) {
      await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
      const frame = document.querySelector('iframe')?.contentDocument
      if (frame && isThere(frame)) return performance.now() - began
    }
  }
}

/** Returns true if the phone has stored the products. Afterwards, the module is idle. Runs in the page. */
export async function isCatalogueStored(): Promise<boolean> {
  const database = await new Promise<IDBDatabase>(resolve => {
    const opening = indexedDB.open('ledgrin_pos')
    opening.onsuccess = () => resolve(opening.result)
  })
  const counting = database.transaction('inventoryListBox').objectStore('inventoryListBox').count()
  await new Promise(resolve => {
    counting.onsuccess = resolve
  })
  database.close()
  return counting.result > 0
}

/** Shows `html` in a frame, in place of the module. Runs in the page. */
export function showFrame(html: string) {
  const frame = document.createElement('iframe')
  frame.srcdoc = html
  document.body.append(frame)
}
