import type { Frame, Page } from '@playwright/test'
import { makeToken } from '../sandbox/token'
import { Labels } from '../src/common/ui/labels'
import { longestBlock, slowThumb } from './blocks'
import { expect, median, test } from './compare'
import { isCatalogueStored, provideStopwatch } from './stopwatch'

const products = 10_000
const token = makeToken(3600)

test('measures a search and an update in a long list of products', async ({ backend, compare }) => {
  await backend.reset({ products })
  await compare(
    { 'from a key in the search box to its results': 2, 'from 10 changes in 10,000 to the new list': 2 },

    async page => {
      await page.goto('/')
      const frame = await openProducts(page)
      await frame.waitForTimeout(2000)
      await holdChanges(frame)
      // When the details of a product are closed, the module requests the changed products.
      await frame.click('.product-row')
      await page.evaluate(() => window.host.back())
      await frame.waitForFunction(() => window.changes.isAsked)
      return async () => {
        await frame.click('[aria-label="সার্চ করুন"]')
        const search = await typeWord(frame)
        await frame.click(`[aria-label="${Labels.close}"]`)
        // Waits until the list is idle, then lets the changed products arrive.
        await frame.waitForTimeout(1000)
        return timesOf(search, await takeChanges(frame))
      }
    },

    async page => {
      await page.goto('/pictures/shop.png')
      const frame = page.mainFrame()
      await holdChanges(frame)
      await frame.evaluate(listByHand, token)
      return async () => timesOf(await typeWord(frame), await takeChanges(frame))
    },
  )
})

test('measures the longest freeze of a long list of products', async ({ page, backend }) => {
  await backend.reset({ products })
  await page.addInitScript(provideStopwatch)
  await page.goto('/')
  await openProducts(page)
  await expect.poll(() => page.evaluate(isCatalogueStored)).toBe(true)
  const flick = await slowThumb(page)
  const appearing: number[] = []
  const flicks: number[] = []
  const keys: number[] = []
  for (let round = 0; round < 5; round++) {
    await page.evaluate(() => window.host.leave())
    appearing.push(await longestBlock(page.mainFrame(), () => page.evaluate(watchProductsAppear)))
    const scroll = async () => {
      for (const distance of [-1500, 1500, -1500, -1500]) await flick(distance)
    }
    flicks.push(await longestBlock(page.mainFrame(), scroll))
    const frame = page.frames()[1]!
    await frame.click('[aria-label="সার্চ করুন"]')
    await frame.locator('input').evaluate(loadTestRunner)
    keys.push(await longestBlock(page.mainFrame(), () => typeWord(frame)))
  }
  const tell = (work: string, blocks: number[]) =>
    console.log(`longest block while ${work}: ${median(blocks)} ms, aim none over 50`)
  tell('a stored list of 10,000 products appears', appearing)
  tell('it is flicked', flicks)
  tell('a word is typed in its search box', keys)
})

/** Does nothing. The first call into a frame also loads the test runner there, which must not be timed. */
const loadTestRunner = () => undefined

/** Runs in the host's page, since the test runner would slow down the module's frame. */
async function watchProductsAppear() {
  await window.timeUntilPainted(
    () => void window.host.call('to_stock_list'),
    frame => frame.querySelector('.product-row'),
  )
  await new Promise(resolve => setTimeout(resolve, 1000))
}

async function openProducts(page: Page): Promise<Frame> {
  await page.evaluate(() => window.host.call('to_stock_list'))
  const frame = (await (await page.waitForSelector('iframe')).contentFrame())!
  await frame.waitForSelector('.product-row')
  return frame
}

const timesOf = (search: number, changes: number) => ({
  'from a key in the search box to its results': search,
  'from 10 changes in 10,000 to the new list': changes,
})

declare global {
  interface Window {
    changes: { isAsked: boolean; arrive(): void }
  }
}

/** Holds back a reply with new names for ten products until `window.changes.arrive()` is called. */
async function holdChanges(frame: Frame) {
  await frame.evaluate(async authorization => {
    const send = window.fetch
    const every1000th = Array.from({ length: 10 }, async (_, at) => {
      const url = `/api/prod/pos/v1/products?limit=1&offset=${at * 1000}`
      return (await send(url, { headers: { authorization } })).json()
    })
    const replies = await Promise.all(every1000th)
    const [reply] = replies
    reply.data.products = replies.map(({ data }) => ({ ...data.products[0], name: 'নতুন নাম' }))
    const held = new Response(JSON.stringify(reply))
    window.changes = { isAsked: false, arrive: () => {} }
    window.fetch = (...request) => {
      if (!String(request[0]).includes('updated_after')) return send(...request)
      return new Promise(resolve => {
        window.changes = { isAsked: true, arrive: () => resolve(held) }
      })
    }
  }, `Bearer ${token}`)
}

async function takeChanges(frame: Frame): Promise<number> {
  return frame.evaluate(async () => {
    const began = performance.now()
    window.changes.arrive()
    await new Promise<void>(resolve => {
      const look = () => {
        const isThere = document.querySelector('.product-row')?.textContent?.includes('নতুন নাম')
        if (isThere) setTimeout(resolve)
        else requestAnimationFrame(look)
      }
      look()
    })
    return performance.now() - began
  })
}

/** Types a word. Returns the average time from a key to its painted results, in milliseconds. */
async function typeWord(frame: Frame): Promise<number> {
  return frame.locator('input').evaluate(async input => {
    const letters = [...'মিনিকেট']
    let time = 0
    for (const letter of letters) {
      await new Promise(resolve => setTimeout(resolve, 200))
      const began = performance.now()
      ;(input as HTMLInputElement).value += letter
      input.dispatchEvent(new InputEvent('input', { bubbles: true }))
      await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
      time += performance.now() - began
    }
    return time / letters.length
  })
}

/** Shows the same list in a bare page, with only the visible rows. */
async function listByHand(authorization: string) {
  type Row = {
    id: number
    name: string
    stock: string
    app_thumb: string
    variations: { channel_data: { discounted_price: number }[] }[]
  }
  const get = async (query: string): Promise<Row[]> => {
    const url = `/api/prod/pos/v1/products?${query}`
    return (await (await fetch(url, { headers: { authorization: `Bearer ${authorization}` } })).json()).data
      .products
  }
  document.body.innerHTML = '<input><div></div>'
  const list = document.querySelector('div')!
  const draw = (rows: Row[]) => {
    list.innerHTML = rows
      .slice(0, 9)
      .map(
        row =>
          `<button class="product-row" style="display:flex;width:100%;height:84px"><img src="${row.app_thumb}" width="56" height="56"><span><b>${row.name}</b><br>স্টক ${row.stock}<br>Published</span>৳ ${row.variations[0]?.channel_data[0]?.discounted_price}</button>`,
      )
      .join('')
  }
  const all = await get('limit=10000')
  draw(all)
  const names = all.map(({ name }) => name.toLowerCase())
  const input = document.querySelector('input')!
  input.oninput = () => draw(all.filter((_, at) => names[at]!.includes(input.value)))
  void get('updated_after').then(changed => {
    for (const row of changed) all[all.findIndex(({ id }) => id === row.id)] = row
    draw(all)
  })
}
