import type { Frame, Page } from '@playwright/test'
import { makeToken } from '../sandbox/token'
import { Labels } from '../src/common/ui/labels'
import { longestBlock, slowThumb } from './blocks'
import { median, test } from './compare'

const firstFound = 'from a reply of 3,000 orders to the first one found'

test('measures a search that finds all orders', async ({ backend, compare }) => {
  // Every third order is an online order, which leaves 3,000 sales at the counter.
  await backend.reset({ orders: 4500 })
  await compare(
    { [firstFound]: 2 },

    async page => {
      const frame = await openCounterSales(page)
      await frame.waitForSelector('.order-card')
      await holdOrders(frame)
      await frame.click(`[aria-label="${Labels.search}"]`)
      await frame.waitForFunction(() => window.heldOrders.isThere)
      return async () => ({
        [firstFound]: await timeOfRows(frame, '.page-frame:not(.covered) .order-card', 1),
      })
    },

    async page => {
      await page.goto('/pictures/shop.png')
      const frame = page.mainFrame()
      await holdOrders(frame)
      await frame.evaluate(listByHand, makeToken(3600))
      await frame.waitForFunction(() => window.heldOrders.isThere)
      return async () => ({ [firstFound]: await timeOfRows(frame, '.order-card', 1) })
    },
  )
})

test('measures the longest freeze of a list with 3,000 loaded orders', async ({ page, backend }) => {
  await backend.reset({ orders: 7500 })
  const frame = await openCounterSales(page)
  await frame.getByRole('tab').nth(1).click()
  const list = frame.locator('.tab-pages-page:not([inert]) > .paged-list')
  const rows = list.locator('.order-card')
  await list.evaluate(async scroller => {
    while (scroller.getElementsByTagName('li').length < 3000) {
      scroller.scrollTop = scroller.scrollHeight
      await new Promise(requestAnimationFrame)
    }
  })
  const flick = await slowThumb(page)
  const blocks: number[] = []
  const pages: number[] = []
  for (let round = 0; round < 5; round++) {
    const scroll = async () => {
      for (const distance of [1500, -1500, -1500]) await flick(distance)
    }
    blocks.push(await longestBlock(frame, scroll))
    await holdOrders(frame)
    await list.evaluate(async scroller => {
      while (!window.heldOrders.isThere) {
        scroller.scrollTop = scroller.scrollHeight
        await new Promise(requestAnimationFrame)
      }
    })
    const count = await rows.count()
    const join = async () => {
      pages.push(await timeOfRows(frame, '.tab-pages-page:not([inert]) .order-card', count + 1))
    }
    blocks.push(await longestBlock(frame, join))
  }
  console.log(
    `longest block while 3,000 orders scroll and pages join them: ${median(blocks)} ms, aim none over 50`,
  )
  console.log(`from the reply of a further page to its rows: ${Math.round(median(pages))} ms, aim under 100`)
})

declare global {
  interface Window {
    heldOrders: { isThere: boolean; arrive(): void }
  }
}

async function openCounterSales(page: Page): Promise<Frame> {
  await page.goto('/')
  await page.evaluate(() => window.host.call('to_history_list'))
  const frame = (await (await page.waitForSelector('iframe')).contentFrame())!
  await frame.locator('.order-channels-card').first().click()
  return frame
}

/** Holds back the next reply with orders until `window.heldOrders.arrive()` is called. */
async function holdOrders(frame: Frame) {
  await frame.evaluate(() => {
    const send = window.fetch
    window.heldOrders = { isThere: false, arrive: () => {} }
    window.fetch = async (...request) => {
      const response = await send(...request)
      if (!String(request[0]).includes('pos/v1/orders?')) return response
      window.fetch = send
      const body = await response.blob()
      return new Promise(resolve => {
        window.heldOrders = { isThere: true, arrive: () => resolve(new Response(body)) }
      })
    }
  })
}

/** Delivers the held reply. Returns the milliseconds until at least `count` rows are painted. */
function timeOfRows(frame: Frame, selector: string, count: number): Promise<number> {
  return frame.evaluate(
    async ([wanted, least]) => {
      const began = performance.now()
      window.heldOrders.arrive()
      while (document.querySelectorAll(wanted).length < least) await new Promise(requestAnimationFrame)
      await new Promise(resolve => setTimeout(resolve))
      return performance.now() - began
    },
    [selector, count] as const,
  )
}

/** Shows the same list in a bare page, with only the visible rows. */
function listByHand(authorization: string) {
  type Row = {
    partner_wise_order_id: number
    delivery_name: string
    discounted_price: number
    created_at: string
  }
  const url = '/api/prod/pos/v1/orders?sales_channel_id=1'
  void fetch(url, { headers: { authorization: `Bearer ${authorization}` } })
    .then(reply => reply.json())
    .then(({ orders }: { orders: Row[] }) => {
      document.body.innerHTML = orders
        .slice(0, 11)
        .map(
          row =>
            `<button class="order-card" style="display:block;width:100%;height:67px"><b>#${row.partner_wise_order_id}</b> ৳ ${row.discounted_price}<br>${row.delivery_name} ${row.created_at}</button>`,
        )
        .join('')
    })
}
