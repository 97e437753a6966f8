import type { FrameLocator, Page } from '@playwright/test'
import { Spoken } from '../../../src/common/ui/spoken'
import { expect, leaveForm, moduleIn, pressBack, productRow, saying, test } from '../sandbox'

const badge = (module: FrameLocator, name: string) => productRow(module, name).locator('.cart-badge')
const total = (module: FrameLocator) => module.locator('.counter-view-total')
const key = (module: FrameLocator, title: string) =>
  module.locator('.number-pad').getByText(title, { exact: true })

async function type(module: FrameLocator, keys: string) {
  for (const title of keys) await key(module, title).click()
}

test('a sale from the list: every tap counts, and the sum holds to the paisa', async ({
  page,
  openModule,
}) => {
  let module = await openModule('to_pos_list')
  const proceed = module.getByRole('button', { name: 'এগিয়ে যান' })

  await productRow(module, 'সয়াবিন তেল').dblclick()
  await expect(badge(module, 'সয়াবিন তেল')).toHaveText('২')
  await expect(total(module)).toHaveText('মোট ৳৩৫১')

  // What is published online is not sold beyond its stock, not even in several steps.
  await productRow(module, 'হলুদ গুঁড়া').click()
  await saying(module, 'এই পন্যটি অনলাইন স্টোরে পাবলিশড রয়েছে তাই স্টক এর বেশি বিক্রি করা যাবে না')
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

  // A price that is typed counts for this sale alone.
  await module.getByRole('button', { name: 'সার্চ করুন' }).click()
  await module.getByRole('textbox').fill('ফুলদানি')
  await productRow(module, 'মাটির ফুলদানি').click()
  await proceed.click()
  await saying(module, 'বিক্রয়মূল্য দিয়ে চেষ্টা করুন !')
  await type(module, '12.345')
  await proceed.click()
  await productRow(module, 'মাটির ফুলদানি').click()
  await expect(badge(module, 'মাটির ফুলদানি')).toHaveText('২')
  await expect(total(module)).toHaveText('মোট ৳১৫,৩৭৫.৬৮')
  await expect(module.locator('.counter-view-cart')).toHaveText('৭')

  // The way back leads out of the search first.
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

  // A filter stays in force: the second tap is meant for the same product.
  await pressBack(page)
  await module.locator('.product-browser-filter').click()
  await module.getByRole('button', { name: 'কসমেটিক্স' }).click()
  await module.getByRole('button', { name: 'ফলাফল দেখুন' }).click()
  await productRow(module, 'নারিকেল তেল').dblclick()
  await expect(module.locator('.product-row')).toHaveCount(2)
  await expect(total(module)).toHaveText('মোট ৳৩০০')
})

test('a sale on the pad: each entry is one line, however fast it is typed', async ({ page, openModule }) => {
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

  // The next entry is cleared, and its number is given again.
  await type(module, '+7')
  await expect(cart).toHaveText('৩')
  await module.getByRole('button', { name: Spoken.clear }).click()
  await expect(cart).toHaveText('২')
  await module.getByRole('tab', { name: 'লিস্ট' }).click()
  await productRow(module, 'বলপেন').click()
  await module.getByRole('tab', { name: 'কুইক সেল' }).click()
  await expect(amount).toHaveText('৳0')
  await type(module, '9')
  await cart.click()
  await expect(lines).toHaveText(['আইটেম ১ x ১৳50.00', 'চা x ১৳12.50', 'বলপেন x ১৳60.00', 'আইটেম ১ x ১৳9.00'])

  // The pad's line has been taken out of the cart: no other line may suffer for it.
  await lines.last().click()
  await module.getByRole('textbox', { name: 'পণ্যের পরিমাণ' }).fill('0')
  await module.getByRole('button', { name: 'আপডেট করুন' }).click()
  await pressBack(page)
  await module.getByRole('button', { name: Spoken.clear }).click()
  await expect(total(module)).toHaveText('মোট ৳১২২.৫')
})

for (const list of ['to_pos_list', 'to_stock_list']) {
  test(`${list} stands still from the moment it appears`, async ({ openModule }) => {
    const rows = (await openModule(list)).locator('.product-row')
    await expect(rows.nth(8)).toBeVisible()
    expect(await rows.first().evaluate(movedRows)).toEqual([])
  })
}

/** What the browser has seen moving so far, from where to where. */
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

/** Two fingers that overlap in time, as when somebody types with both thumbs. */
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

test.describe('on a phone that believes to be in Tokyo', () => {
  test.use({ timezoneId: 'Asia/Tokyo' })

  test('the counter knows what another phone has sold once the owner is back', async ({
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
