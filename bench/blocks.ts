import type { Frame } from '@playwright/test'

declare global {
  interface Window {
    /** Ends the watch and gives what it has seen. */
    longestBlock(): number
  }
}

/** How long the page kept a thumb waiting at most while the work went on, in milliseconds; 0 if never for over 50. */
export async function longestBlock(frame: Frame, work: () => Promise<unknown>): Promise<number> {
  await frame.evaluate(() => {
    let longest = 0
    const look = (tasks: PerformanceEntry[]) => {
      longest = Math.max(longest, ...tasks.map(({ duration }) => duration))
    }
    const observer = new PerformanceObserver(list => look(list.getEntries()))
    observer.observe({ type: 'longtask' })
    window.longestBlock = () => {
      look(observer.takeRecords())
      observer.disconnect()
      return longest
    }
  })
  await work()
  return frame.evaluate(() => window.longestBlock())
}
