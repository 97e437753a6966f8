import type { FrameLocator, Page } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { expect, expectToast, leaveForm, moduleIn, pressBack, productRow, test } from '../sandbox'

const badge = (module: FrameLocator, name: string) => productRow(module, name).locator('.cart-badge')
const total = (module: FrameLocator) => module.locator('.counter-view-total')
const key = (module: FrameLocator, title: string) =>
  module.locator('.number-pad').getByText(title, { exact: true })

async function type(module: FrameLocator, keys: string) {
  for (const title of keys) await key(module, title).click()
}

test('the product list counts every tap, and its total is exact to the paisa', async ({
  page,
  openModule,
}) => {
  let module = await openModule('to_pos_list')
  const proceed = module.getByRole('button', { name: 'এগিয়ে যান' })

  await productRow(module, 'সয়াবিন তেল').dblclick()
  await expect(badge(module, 'সয়াবিন তেল')).toHaveText('২')
  await expect(total(module)).toHaveText('মোট ৳৩৫১')

  // A product that is published online can't be sold beyond its stock, not even in several steps.
  await productRow(module, 'হলুদ গুঁড়া').click()
  await expectToast(module, 'এই পন্যটি অনলাইন স্টোরে পাবলিশড রয়েছে তাই স্টক এর বেশি বিক্রি করা যাবে না')
  await productRow(module, 'জামদানি শাড়ি').click()
  await productRow(module, 'লাল').click()
  await leaveForm(page)
  await expect(badge(module, 'জামদানি শাড়ি')).toBeHidden()
  await productRow(module, 'জামদানি শাড়ি').dblclick()
  await productRow(module, 'লাল').click()
  await productRow(module, 'সবুজ').click()
  await proceed.dblclick()
  await productRow(module, 'জামদানি শাড়ি').click()
  await expect(badge(module, 'লাল')).toHaveText('১')
  await productRow(module, 'লাল').click({ clickCount: 3 })
  await expect(badge(module, 'লাল')).toHaveText('২')
  await proceed.click()
  await expect(badge(module, 'জামদানি শাড়ি')).toHaveText('৩')
  await expect(total(module)).toHaveText('মোট ৳১৫,৩৫১')

  // A typed price only applies to this sale.
  await module.getByRole('button', { name: 'সার্চ করুন' }).click()
  await module.getByRole('textbox').fill('ফুলদানি')
  await productRow(module, 'মাটির ফুলদানি').click()
  await proceed.click()
  await expectToast(module, 'বিক্রয়মূল্য দিয়ে চেষ্টা করুন !')
  await type(module, '12.345')
  await proceed.click()
  await productRow(module, 'মাটির ফুলদানি').click()
  await expect(badge(module, 'মাটির ফুলদানি')).toHaveText('২')
  await expect(total(module)).toHaveText('মোট ৳১৫,৩৭৫.৬৮')
  await expect(module.locator('.counter-view-cart')).toHaveText('৭')

  // Back closes the search first.
  await pressBack(page)
  await expect(module.getByRole('textbox')).toBeHidden()
  await pressBack(page)
  await module.getByRole('button', { name: 'মুছতে চাইনা' }).click()
  await expect(total(module)).toHaveText('মোট ৳১৫,৩৭৫.৬৮')
  await pressBack(page)
  await module.getByRole('button', { name: 'ঠিক আছে' }).click()
  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)

  module = await openModule('to_pos_list')
  await expect(badge(module, 'সয়াবিন তেল')).toBeHidden()
  await expect(total(module)).toHaveText('মোট ৳০')
  await productRow(module, 'মাটির ফুলদানি').click()
  await expect(proceed).toBeVisible()

  // The filter stays on after a tap. Otherwise, the second tap would reach another product.
  await pressBack(page)
  await module.locator('.product-browser-filter').click()
  await module.getByRole('button', { name: 'কসমেটিক্স' }).click()
  await module.getByRole('button', { name: 'ফলাফল দেখুন' }).click()
  await productRow(module, 'নারিকেল তেল').dblclick()
  await expect(module.locator('.product-row')).toHaveCount(2)
  await expect(total(module)).toHaveText('মোট ৳৩০০')
})

test('each amount on the pad becomes one line of the sale, however fast it is typed', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_pos')
  const amount = module.locator('.quick-sell-amount')
  const cart = module.locator('.counter-view-cart')
  const lines = module.locator('.sale-lines-row')

  await type(module, '50+')
  await twoThumbs(page, key(module, '1'), key(module, '2'))
  await expect(amount).toHaveText('৳12')
  await module.getByRole('button', { name: 'পণ্যের নাম লিখুন' }).click()
  await module.getByRole('textbox').fill('চা')
  await module.getByRole('button', { name: 'সেভ করুন' }).click()
  await type(module, '.5')
  await expect(total(module)).toHaveText('মোট ৳৬২.৫')

  // Clears an amount. After a look at the list, the pad numbers its lines from 1 again.
  await type(module, '+7')
  await expect(cart).toHaveText('৩')
  await module.getByRole('button', { name: Labels.clear }).click()
  await expect(cart).toHaveText('২')
  await module.getByRole('tab', { name: 'লিস্ট' }).click()
  await productRow(module, 'বলপেন').click()
  await module.getByRole('tab', { name: 'কুইক সেল' }).click()
  await expect(amount).toHaveText('৳0')
  await type(module, '9')
  await cart.click()
  await expect(lines).toHaveText(['আইটেম ১ x ১৳50.00', 'চা x ১৳12.50', 'বলপেন x ১৳60.00', 'আইটেম ১ x ১৳9.00'])

  // The pad's line is removed from the cart. Clearing the pad must not change another line.
  await lines.last().click()
  await module.getByRole('textbox', { name: 'পণ্যের পরিমাণ' }).fill('0')
  await module.getByRole('button', { name: 'আপডেট করুন' }).click()
  await pressBack(page)
  await module.getByRole('button', { name: Labels.clear }).click()
  await expect(total(module)).toHaveText('মোট ৳১২২.৫')
})

for (const list of ['to_pos_list', 'to_stock_list']) {
  test(`the rows of ${list} do not move once they are shown`, async ({ openModule }) => {
    const rows = (await openModule(list)).locator('.product-row')
    await expect(rows.nth(8)).toBeVisible()
    expect(await rows.first().evaluate(movedRows)).toEqual([])
  })
}

/** Returns the old and new positions of all elements that have moved so far. */
async function movedRows(): Promise<string[]> {
  const moved: string[] = []
  const observer = new PerformanceObserver(seen => {
    const shifts = seen.getEntries() as (PerformanceEntry & {
      sources: { previousRect: DOMRect; currentRect: DOMRect }[]
    })[]
    for (const { previousRect, currentRect } of shifts.flatMap(({ sources }) => sources)) {
      moved.push(`${previousRect.y} to ${currentRect.y}`)
    }
  })
  observer.observe({ type: 'layout-shift', buffered: true })
  await new Promise(resolve => setTimeout(resolve, 500))
  return moved
}

/** Presses a second key before the first is released, as happens when typing with both thumbs. */
async function twoThumbs(page: Page, ...keys: [ReturnType<typeof key>, ReturnType<typeof key>]) {
  const touches = await Promise.all(
    keys.map(async (one, id) => {
      const { x, y, width, height } = (await one.boundingBox())!
      return { id, x: x + width / 2, y: y + height / 2 }
    }),
  )
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: typeof touches) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', touches.slice(0, 1))
  await touch('touchStart', touches)
  await touch('touchEnd', touches.slice(1))
  await touch('touchEnd', [])
}

test.describe('on a phone with the time zone of Tokyo', () => {
  test.use({ timezoneId: 'Asia/Tokyo' })

  test('the counter shows the stock after a sale by another phone as soon as the owner returns', async ({
    page,
    browser,
    baseURL,
    openModule,
  }) => {
    const phone = await openModule('to_pos_list')
    const snack = productRow(phone, 'চানাচুর')
    await expect(snack).toContainText('১২০')

    const other = await browser.newPage({ baseURL: baseURL!, viewport: page.viewportSize() })
    await other.goto('/?open=to_pos_list')
    await productRow(moduleIn(other), 'চানাচুর').click()
    for (const name of ['মোট ৳', 'নগদ গ্রহণ', 'নতুন বিক্রি শুরু করুন']) {
      await moduleIn(other).getByRole('button', { name }).click()
    }
    await other.close()

    await phone.locator('body').evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(snack).toContainText('১১৯')
  })
})
