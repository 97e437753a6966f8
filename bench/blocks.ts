import type { Frame, Page } from '@playwright/test'
import { slowdown } from './compare'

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

/** Slows the page down as a cheap phone is. Gives what flicks through its list, by so many pixels. */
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
