import type { Page } from '@playwright/test'
import { moduleIn } from '../tests/journeys/sandbox'
import { expect, median, test } from './compare'
import { isCatalogueStored, provideStopwatch, showFrame } from './stopwatch'

const products = 10_000

test('measures opening the sale counter and selling a product', async ({ backend, compare }) => {
  await backend.reset({ products })
  await compare(
    { 'open the list of 10,000 products': 1.5, 'sell one by a tap': 'under 50 ms' },

    async page => {
      await page.addInitScript(provideStopwatch)
      await page.goto('/')
      await page.evaluate(() => window.host.call('to_pos_list'))
      await moduleIn(page).locator('.product-row').first().waitFor()
      await expect.poll(() => page.evaluate(isCatalogueStored)).toBe(true)
      await page.evaluate(() => window.host.leave())
      return () => openAndTap(page, () => void window.host.call('to_pos_list'))
    },

    async page => {
      await page.addInitScript(provideStopwatch)
      await page.goto('/')
      await page.evaluate(storeByHand, products)
      return () => openAndTap(page, showFrame, `<!doctype html><script>(${drawByHand})()</script>`)
    },
  )
})

async function openAndTap(page: Page, open: (html: string) => void, html = '') {
  const opened = await page.evaluate(
    `timeUntilPainted(() => (${open})(${JSON.stringify(html)}), frame => frame.querySelector('.product-row'))`,
  )
  await page.waitForTimeout(5000)
  const tapped = await page.evaluate(async () => {
    const row = document.querySelector('iframe')!.contentDocument!.querySelector<HTMLElement>('.product-row')!
    const times: number[] = []
    for (const units of '১২৩৪৫৬৭৮৯') {
      times.push(
        await window.timeUntilPainted(
          () => row.click(),
          () => row.textContent?.startsWith(units),
        ),
      )
      // Waits until the animation of the product flying into the cart has ended.
      await new Promise(resolve => setTimeout(resolve, 1000))
    }
    return times
  })
  return { 'open the list of 10,000 products': opened as number, 'sell one by a tap': median(tapped) }
}

async function storeByHand(limit: number) {
  const headers = { authorization: `Bearer ${window.host.token}` }
  const { data } = await (await fetch(`/api/prod/pos/v1/products?limit=${limit}`, { headers })).json()
  const database = await new Promise<IDBDatabase>(resolve => {
    const opening = indexedDB.open('baseline')
    opening.onupgradeneeded = () => opening.result.createObjectStore('products')
    opening.onsuccess = () => resolve(opening.result)
  })
  const transaction = database.transaction('products', 'readwrite')
  for (let at = 0; at < data.products.length; at += 100)
    transaction.objectStore('products').put(data.products.slice(at, at + 100), at)
  await new Promise(resolve => {
    transaction.oncomplete = resolve
  })
  database.close()
}

/** Reads all products, shows the first 10 and counts the taps on each. */
function drawByHand() {
  const opening = indexedDB.open('baseline')
  opening.onsuccess = () => {
    const products: { name: string }[] = []
    const blocks = opening.result.transaction('products').objectStore('products').openCursor()
    blocks.onsuccess = () => {
      if (blocks.result) {
        products.push(...blocks.result.value)
        blocks.result.continue()
      } else for (const { name } of products.slice(0, 10)) draw(name)
    }
  }
  function draw(name: string) {
    const row = document.createElement('button')
    const count = document.createElement('b')
    row.className = 'product-row'
    row.append(count, name)
    row.onclick = () => {
      count.textContent = '০১২৩৪৫৬৭৮৯'['০১২৩৪৫৬৭৮৯'.indexOf(count.textContent || '০') + 1]!
    }
    document.body.append(row)
  }
}
