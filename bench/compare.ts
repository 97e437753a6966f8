import type { Page } from '@playwright/test'
import { test as journey } from '../tests/journeys/sandbox'

export { expect } from '@playwright/test'

/** Milliseconds by the name of each figure. */
type Times<Figure extends string> = Record<Figure, number>

/** Prepares an empty phone. Returns the work to be timed, which runs at the speed of a cheap phone. */
type Work<Figure extends string> = (page: Page) => Promise<() => Promise<Times<Figure>>>

interface Fixtures {
  /**
   * Times the module (`ours`) and the same work written by hand in a bare page (`baseline`). Prints each figure
   * of the module as a multiple of the baseline's. `aims` contains the multiple that each figure should stay
   * below, or another aim in words.
   */
  compare<Figure extends string>(
    aims: Record<Figure, number | string>,
    ours: Work<Figure>,
    baseline: Work<Figure>,
  ): Promise<void>
}

const rounds = 5
/** How many times slower a cheap phone is than a desktop computer. */
export const slowdown = 4

export const test = journey.extend<Fixtures>({
  compare: ({ browser, baseURL }, use) =>
    use(async (aims, ours, baseline) => {
      async function time<Figure extends string>(prepare: Work<Figure>): Promise<Times<Figure>> {
        const context = await browser.newContext({ baseURL })
        const page = await context.newPage()
        const work = await prepare(page)
        const devtools = await context.newCDPSession(page)
        await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
        const times = await work()
        await context.close()
        return times
      }

      const measured: { ours: Times<string>; baseline: Times<string> }[] = []
      for (let round = 0; round < rounds; round++) {
        measured.push({ ours: await time(ours), baseline: await time(baseline) })
      }
      for (const [figure, aim] of Object.entries(aims)) {
        const our = median(measured.map(times => times.ours[figure]!))
        const bare = median(measured.map(times => times.baseline[figure]!))
        const against = `${Math.round(our)} ms against ${Math.round(bare)} ms`
        console.log(`${figure}: ${(our / bare).toFixed(2)} x the work by hand (${against}), aim ${aim}`)
      }
    }),
})

export function median(times: number[]): number {
  return times.toSorted((one, other) => one - other)[Math.floor(times.length / 2)]!
}
