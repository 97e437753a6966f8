import type { Page } from '@playwright/test'
import { expect, test } from './compare'
import { openParts } from './parts'

const figure = 'send 100 sales of 1,000 that wait, against 100 of 100'

test('measures sending waiting sales', async ({ compare }) => {
  await compare(
    { [figure]: 1 },
    page => sendHundred(page, 1000),
    page => sendHundred(page, 100),
  )
})

/**
 * Queues `waiting` sales. The returned function times sending 100 of them: `fetch` replies at once, so that
 * only the queue is timed, and refuses the 101st sale.
 */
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
