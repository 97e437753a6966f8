import type { Frame, Page } from '@playwright/test'
import { slowdown } from './compare'

declare global {
  interface Window {
    /** Stops watching. Returns the duration of the longest block so far, in milliseconds. */
    longestBlock(): number
  }
}

/** Returns how long `work` blocks the page at most, in milliseconds. Blocks of up to 50 ms count as 0. */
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

/** Slows the page down like a cheap phone. Returns a function that scrolls its list by `yDistance` pixels. */
export async function slowThumb(page: Page): Promise<(yDistance: number) => Promise<unknown>> {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return yDistance =>
    devtools.send('Input.synthesizeScrollGesture', {
      x: 180,
      y: 400,
      yDistance,
      speed: 3000,
      gestureSourceType: 'mouse',
    })
}
