/*
 * Follows an owner through the page of one product, opened from the stock list: publishing the
 * store and the product, adding a batch on credit, and deleting. Replies that fail or refuse are
 * prepared just before the tap that should receive them, and a second tap then shows that the page
 * recovers. At the end, the recorded requests prove what was sent and that refused or offline
 * steps sent nothing.
 */
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, leaveForm, pressBack, productRow, setOnline, test } from '../sandbox'

test('an owner publishes the online store and a product, and shares the link', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_stock_list')
  // One failed load is prepared, so the retry gets the normal reply and shows the stock.
  await backend.answer({ method: 'GET', path: 'pos/v1/products/*', status: 500 })
  await productRow(module, 'A4 paper').click()
  await expect(module.getByText('Server Error!')).toBeVisible()
  await button(module, 'আবার চেষ্টা করুন').click()
  await expect(module.getByText('মোট স্টক ১৮ প্যাকেট')).toBeVisible()

  // The banner stays after a refusal, and disappears once the store is published.
  await backend.answer({ method: 'POST', path: 'pos/v1/webstore-settings', body: { code: 200 } })
  // The prepared reply has a code but no data, and the page counts it as a refusal. The banner
  // must stay so that it can be tapped again.
  await button(module, 'পাবলিশ').click()
  await expect(module.getByRole('dialog')).toHaveCount(0)
  await button(module, 'পাবলিশ').click()
  await expect(button(module, 'পাবলিশ')).toHaveCount(0)
  const requests = await backend.requests('pos/v1/webstore-settings')
  // The settings are read at the start, posted twice because the first attempt was refused, and
  // read again after the one that succeeded.
  expect(requests.map(({ method }) => method)).toEqual(['GET', 'POST', 'POST', 'GET'])

  await button(module, 'পণ্যটি পাবলিশ করুন').click()
  await button(module, 'ঠিক আছে').click()
  await button(module, 'ষ্টোরে দেখুন').click()
  await button(module, 'শেয়ার করুন').click()
  // Collects what the page handed to the host, from both places where a link can end up. Two taps
  // must give two links.
  const links = () =>
    page.evaluate(() => {
      const { dialler, shareSheet } = window.host.devices
      return [...dialler, ...shareSheet.map(({ text }) => text)]
    })
  const link = expect.stringMatching(/^https:/)
  // The calls reach the host a little after the taps, so the lists are polled instead of read
  // once.
  await expect.poll(links).toEqual([link, link])
  await pressBack(page)
  await expect(productRow(module, 'A4 paper')).toContainText('Published')
})

test('an owner adds stock that was bought on credit, sees it in the log, and deletes the product', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_stock_list')
  await productRow(module, 'গুঁড়া দুধ').click()
  await button(module, 'স্টক যোগ করুন').click()
  const field = (label: string) => module.getByLabel(label, { exact: true })
  // A normal click would first wait until the element can take it. The event is sent directly, to
  // get the hint that stock comes first.
  await module.getByText('একক প্রতি ক্রয় মূল্য', { exact: true }).dispatchEvent('click')
  await expect(module.getByText('প্রথমে স্টক যোগ করুন ')).toBeVisible()
  // Zero counts as a missing amount, so the form doesn't go on.
  await field('নতুন স্টকের পরিমাণ').fill('0')
  await button(module, 'পরবর্তী').click()
  await expect(module.getByText('নতুন স্টকের পরিমাণ আবশ্যক')).toBeVisible()
  await leaveForm(page)
  await button(module, 'স্টক যোগ করুন').click()
  await field('নতুন স্টকের পরিমাণ').fill('4')
  await field('একক প্রতি ক্রয় মূল্য').fill('25.5')
  await expect(module.getByText('মোট ক্রয়মূল্য : 4 x ৳ 25.5 = ৳ 102.0')).toBeVisible()
  await button(module, 'বাকি').click()
  await expect(module.getByText('বাকি আছে 102.0 টাকা')).toBeVisible()
  const account = module.getByRole('button', { name: 'যে একাউন্ট থেকে যাবে *' })
  // As long as nothing is paid, no account is needed. Paying 2 of the 102 makes the choice
  // available.
  await expect(account).toBeDisabled()
  await field('পরিশোধকৃত টাকার পরিমান *').fill('2')
  await account.click()
  await module.getByRole('button', { name: 'ব্যাংক একাউন্ট' }).click()
  await module.getByRole('button', { name: 'সাপ্লায়ার *' }).click()
  await module.getByRole('button', { name: 'Karim Traders' }).click()
  await button(module, 'পরবর্তী').click()
  await button(module, 'ঠিক আছে').click()
  // The batch of 4 brings the stock from 24 to 28 and gets number 2.
  await expect(module.getByText('28 প্যাকেট')).toBeVisible()
  await expect(module.getByText('# 2')).toBeVisible()
  // The page is still scrolled to the button that was tapped.
  const details = module.locator('[data-page=ProductDetailsView] .page-content')
  expect(await details.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0)

  await button(module, 'লগ দেখুন').click()
  await expect(module.getByRole('listitem')).toHaveCount(2)
  // The newest entry stands first in the log.
  await expect(module.getByRole('listitem').first()).toContainText('4 যোগ করা হয়েছে')
  await pressBack(page)

  // Without a network, nothing is sent. With a network, the product is also removed from the list.
  const confirmDeletion = async () => {
    await button(module, Labels.menu).click()
    await button(module, 'ডিলিট করুন').click()
    await button(module, 'জি, আমি নিশ্চিত').click()
  }
  await setOnline(page, false)
  await confirmDeletion()
  await expect(module.getByText('no internet')).toBeVisible()
  await setOnline(page, true)
  await confirmDeletion()
  await expect(module.getByText('পণ্য সফলভাবে ডিলিট হয়েছে')).toBeVisible()
  await expect(productRow(module, 'গুঁড়া দুধ')).toHaveCount(0)
  const sent = (await backend.requests()).filter(({ method }) => method === 'POST' || method === 'DELETE')
  // One POST and one DELETE are left: neither the amount of zero nor the deletion without a
  // network was sent. The accounting part is JSON inside a string and is compared letter by
  // letter, so the order of its keys and the form 2.0 matter.
  expect(sent.map(({ method, json }) => [method, json])).toEqual([
    [
      'POST',
      {
        sku_id: expect.any(String),
        stock: 4,
        cost: 25.5,
        accounting_info:
          '{"from_account":"bank","supplier_id":"502","transaction_type":"due","amount_cleared":2.0}',
      },
    ],
    ['DELETE', undefined],
  ])
})
