import type { Page } from '@playwright/test'
import { expect, test } from './compare'
import { openParts } from './parts'

const figure = 'send 100 sales of 1,000 that wait, against 100 of 100'

test('sales that wait for a network', async ({ compare }) => {
  await compare(
    { [figure]: 1 },
    page => sendHundred(page, 1000),
    page => sendHundred(page, 100),
  )
})

/** The back-end answers at once, and refuses the sale after the hundredth: what is timed is the queue. */
async function sendHundred(page: Page, waiting: number) {
  await page.goto('/')
  const parts = await openParts(page)
  await parts.evaluate(async count => {
    let taken = 0
    window.fetch = async () => {
      taken += 1
      return new Response('{"order":{"id":1}}', { status: taken > 100 ? 500 : 200 })
    }
    await window.parts.queueSales(count)
  }, waiting)
  return async () => {
    const [sent, time] = await parts.evaluate(async () => {
      const began = performance.now()
      return [await window.parts.sendSales(), performance.now() - began] as const
    })
    expect(sent).toBe(100)
    return { [figure]: time }
  }
}
