import { moduleIn } from '../tests/journeys/sandbox'
import { expect, test } from './compare'
import { isCatalogueStored, provideStopwatch, showFrame } from './stopwatch'

const figure = 'from the host’s call to the form of a new product, with 10,000 products on the phone'

test('measures opening the form of a new product', async ({ backend, compare }) => {
  await backend.reset({ products: 10_000 })
  await compare(
    { [figure]: 2 },

    async page => {
      await page.addInitScript(provideStopwatch)
      await page.goto('/')
      await page.evaluate(() => window.host.call('to_stock_list'))
      await moduleIn(page).locator('.product-row').first().waitFor()
      await expect.poll(() => page.evaluate(isCatalogueStored)).toBe(true)
      await page.evaluate(() => window.host.leave())
      // At the second opening, the browser also stores the compiled code. That happens only once, so the third
      // opening is timed. The page by hand has hardly any code to compile.
      for (let opening = 1; opening <= 2; opening++) {
        await page.evaluate(() => window.host.call('to_product_add'))
        await moduleIn(page).locator('main input').nth(2).waitFor()
        await page.waitForTimeout(1000)
        await page.evaluate(() => window.host.leave())
      }
      return async () => ({
        [figure]: await page.evaluate(() =>
          window.timeUntilPainted(
            () => void window.host.call('to_product_add'),
            frame => frame.querySelectorAll('main input').length > 2,
          ),
        ),
      })
    },

    async page => {
      await page.addInitScript(provideStopwatch)
      await page.goto('/')
      await page.evaluate(storeByHand)
      const html = `<!doctype html><script>(${drawByHand})()</script>`
      return async () => ({
        [figure]: (await page.evaluate(
          `timeUntilPainted(() => (${showFrame})(${JSON.stringify(html)}), frame => frame.querySelectorAll('main input').length > 2)`,
        )) as number,
      })
    },
  )
})

async function storeByHand() {
  const database = await new Promise<IDBDatabase>(resolve => {
    const opening = indexedDB.open('baseline')
    opening.onupgradeneeded = () => opening.result.createObjectStore('lists')
    opening.onsuccess = () => resolve(opening.result)
  })
  const transaction = database.transaction('lists', 'readwrite')
  transaction.objectStore('lists').put(['Piece', 'Kilogram'], 'units')
  transaction.objectStore('lists').put(['মুদি', 'পোশাক'], 'categories')
  await new Promise(resolve => {
    transaction.oncomplete = resolve
  })
  database.close()
}

/** Shows the same lines and fields in a bare page, with a stored unit and category. */
function drawByHand() {
  const line = (label: string, chosen = '') =>
    `<button style="display:flex;width:100%;height:56px">${label}<b>${chosen}</b></button>`
  const field = (label: string) => `<label style="display:block">${label}<input></label>`
  const opening = indexedDB.open('baseline')
  opening.onsuccess = () => {
    const reading = opening.result.transaction('lists').objectStore('lists').getAll()
    reading.onsuccess = () => {
      const [categories, units] = reading.result
      const fields = ['নাম', 'মূল্য', 'ওজন'].map(field)
      const choices = [line('ক্যাটাগরি', categories[0]), line('একক', units[0])]
      const others = ['ভেরিয়েসন', 'ডিস্কাউন্ট', 'স্টক', 'পাবলিশ', 'বর্ণনা'].map(label => line(label))
      document.body.innerHTML = `<main>${[...fields, ...choices, ...others].join('')}</main>`
    }
  }
}
