declare global {
  interface Window {
    /** Milliseconds until the screen shows a change in the frame. */
    timeUntilPainted(start: () => void, isThere: (frame: Document) => unknown): Promise<number>
  }
}

/** For `addInitScript`. */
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

/** For the page: whether the phone has kept the products, after which it is at rest. */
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

/** For the page: a bare frame in place of the module's. */
export function showFrame(html: string) {
  const frame = document.createElement('iframe')
  frame.srcdoc = html
  document.body.append(frame)
}
