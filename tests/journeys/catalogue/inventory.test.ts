/*
 * Checks the product list of the stock module: searching, filtering, the stored copy that is shown
 * without a network, and the choice of products for a collection. The tests prepare backend
 * replies, switch the network off and on, and compare the visible rows with what the backend sent
 * or was asked for. In the first test the order matters, because the stored catalogue is first
 * loaded in full, then updated, then read offline and at last replaced.
 */
import type { FrameLocator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, leaveModule, pressBack, setOnline, tapOutside, test } from '../sandbox'

const rows = (module: FrameLocator) => module.locator('.product-row')

test('products are found with a network and, in the stored copy, without one', async ({
  page,
  backend,
  openModule,
}) => {
  // The wait starts before the module opens, because a reply that came earlier would be missed.
  // The pattern has %2F because the path stands encoded inside another URL.
  const reply = page.waitForResponse(/pos%2Fv1%2Fproducts/)
  const module = await openModule('to_stock_list')
  const products: { id: number; name: string }[] = (await (await reply).json()).data.products
  const shown = rows(module)
  await expect(shown.first()).toContainText('মিনিকেট চালস্টক ২৫০ কেজিPublished৳ ৭২')
  await expect(shown.nth(1)).toContainText('৪টি ধরন')
  await expect(module.getByText('মোট: ২৮')).toBeVisible()
  await button(module, Labels.info).click()
  await expect(module.getByRole('dialog')).toContainText('মোট পণ্য : ২৮ টি')
  await tapOutside(module.getByRole('dialog'))
  await expect(module.getByRole('dialog')).toBeHidden()

  // Each search and each filter applies to all products.
  await button(module, 'সার্চ করুন').click()
  const search = module.getByRole('textbox')
  await expect(search).toBeFocused()
  // The search ignores case: TABLE finds the row, and the marked part keeps the spelling of the
  // name.
  await search.fill('TABLE')
  await expect(shown).toHaveCount(1)
  await expect(module.locator('mark')).toHaveText('Table')
  // Markup in the search field is treated as plain text, which here matches no product.
  await search.fill('<b>')
  await expect(module.getByText('দয়া করে অন্য কিছু দিয়ে সার্চ করুন।')).toBeVisible()
  await pressBack(page)
  await expect(search).toBeHidden()
  await button(module, 'সব পণ্য').click()
  await button(module, 'Electronics').click()
  await button(module, 'পোশাক').click()
  await button(module, 'পুরুষ').click()
  await button(module, 'ফলাফল দেখুন').click()
  // Filters add up across categories, while a sub-category narrows its own: two products for men
  // and three from Electronics.
  await expect(shown.locator('.product-row-name')).toHaveText([
    'সুতি পাঞ্জাবি',
    'লুঙ্গি',
    'LED bulb 12W',
    'USB-C charger',
    'Table fan',
  ])
  await expect(button(module, 'ফিল্টার (3)')).toBeVisible()
  // Without পুরুষ, the whole category পোশাক counts again: 4 + 3 = 7 rows. Without পোশাক too, the 3
  // from Electronics remain.
  await button(module, 'পুরুষ').click()
  await expect(shown).toHaveCount(7)
  await button(module, 'পোশাক').click()
  await expect(shown).toHaveCount(3)

  // Returning to the list loads the changes of other phones. A deleted product also disappears from the
  // filtered list.
  await backend.answer({
    path: 'pos/v1/products',
    body: {
      data: {
        total_products_with_variation: 27,
        products: [{ id: 1, name: 'Radio' }],
        deleted_products: products.filter(({ name }) => name === 'LED bulb 12W'),
      },
    },
  })
  await shown.filter({ hasText: 'Table fan' }).click()
  // The list has to be hidden first, so that going back really is a return to it.
  await expect(module.locator('.inventory-home')).toBeHidden()
  await pressBack(page)
  // The filter is still on, and the deleted LED bulb takes the list from 3 rows to 2.
  await expect(shown).toHaveCount(2)
  await button(module, 'মুছে ফেলুন ').click()
  await expect(shown.first()).toContainText('Radio')
  await expect(module.getByText('মোট: ২৭')).toBeVisible()
  const asked = await backend.requests('pos/v1/products')
  // The first request asks for the whole catalogue, and the exact comparison also proves that it
  // has no updated_after. The second asks just for what changed since a given time.
  expect(asked[0]!.query).toEqual({ offset: '0', limit: '10000' })
  expect(asked[1]!.query.updated_after).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)

  await setOnline(page, false)
  await leaveModule(page)
  await openModule('to_stock_list')
  await expect(shown.first()).toContainText('Radio')

  // A manual sync replaces the whole stored catalogue. Without a network, it shows no message.
  await button(module, Labels.menu).click()
  await button(module, 'Sync করুন').click()
  await expect(module.getByRole('dialog')).toHaveCount(0)
  await expect(module.getByText('Sync Success!')).toHaveCount(0)
  await setOnline(page, true)
  await button(module, Labels.menu).click()
  await button(module, 'Sync করুন').click()
  await expect(module.getByText('Sync Success!')).toBeVisible()
  // Radio came from the prepared reply above, so its place at the top must go back to the product
  // from the full catalogue.
  await expect(shown.first()).toContainText('মিনিকেট চাল')
})

test('a long list keeps its place when products are added above, and a search scrolls it to the top', async ({
  page,
  backend,
  openModule,
}) => {
  await backend.reset({ products: 600 })
  const module = await openModule('to_stock_list')
  const list = module.locator('.windowed-list').filter({ has: rows(module) })
  await expect(rows(module).first()).toBeVisible()
  // This is 33,600 pixels down, far enough that products added at the top are out of sight.
  await list.evaluate(element => element.scrollTo(0, 400 * 84))
  // Reads the row at a fixed point of the screen. It gives undefined while no row is drawn there,
  // so the first use is polled.
  const textInSight = () =>
    list.evaluate(() => document.elementFromPoint(180, 400)?.closest('.product-row')?.textContent)
  await expect.poll(textInSight).toBeTruthy()
  const product = rows(module).filter({ hasText: (await textInSight())! })
  const place = await product.boundingBox()

  await backend.answer({
    path: 'pos/v1/products',
    body: { data: { total_products_with_variation: 9, products: [{ id: 1 }, { id: 2 }] } },
  })
  await product.click()
  await expect(module.locator('.inventory-home')).toBeHidden()
  await pressBack(page)
  // The new total shows that the reply has been applied. Measuring earlier would prove nothing.
  await expect(module.getByText('মোট: ৯')).toBeVisible()
  expect(await product.boundingBox()).toEqual(place)

  await button(module, 'সার্চ করুন').click()
  await module.getByRole('textbox').fill('ল')
  await expect(rows(module).first()).toContainText('মিনিকেট চাল')
  expect(await list.evaluate(element => element.scrollTop)).toBe(0)
})

test('a first start without a network loads the products as soon as there is one', async ({
  page,
  openModule,
}) => {
  // The start page is loaded while there still is a network, so that only the module starts
  // offline.
  await page.goto('/')
  await setOnline(page, false)
  const module = await openModule('to_stock_list')
  await expect(module.getByRole('button', { name: 'আবার চেষ্টা করুন' })).toBeVisible()
  await setOnline(page, true)
  await expect(rows(module).first()).toBeVisible()
})

test('products are chosen for a new collection, after a swipe to the tab of the collections', async ({
  openModule,
}) => {
  const module = await openModule('to_pos_category_list')
  await expect(button(module, 'নতুন ক্যাটাগরি')).toBeVisible()
  // Scrolling by the width of one page has the effect of a swipe to the next tab.
  await module.locator('.tab-pages').evaluate(pages => pages.scrollBy({ left: pages.clientWidth }))
  await button(module, 'নতুন কালেকশন').click()
  await button(module, 'পণ্য ম্যানেজ করুন').click()
  const shown = rows(module)
  await expect(shown.first()).toBeVisible()
  await button(module, 'আপডেট করুন').click()
  await expect(module.getByText('কালেকশনের জন্য প্রোডাক্ট সিলেক্ট আবশ্যক।')).toBeVisible()

  // A search result keeps its place when it is chosen. The chosen products are returned in the list's order.
  await button(module, 'সার্চ করুন').click()
  await module.getByRole('textbox').fill('ফ্রক')
  // The click needs a single match, so Playwright waits for the search to narrow the list to one
  // row.
  await shown.click()
  await expect(shown).toHaveCount(1)
  await module.getByRole('textbox').fill('মিনিকেট চাল')
  await shown.click()
  await module.getByRole('textbox').fill('')
  await expect(module.getByRole('img', { name: Labels.selected })).toHaveCount(2)
  await button(module, 'আপডেট করুন').click()
  // শিশুদের ফ্রক was chosen first but comes second, as it stands lower in the list.
  await expect(module.getByRole('listitem')).toHaveText(['মিনিকেট চাল', 'শিশুদের ফ্রক'])
})
