import type { FrameLocator, Page } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import {
  type BackendControl,
  expect,
  expectToast,
  hostAnswers,
  moduleIn,
  pressBack,
  productRow,
  replyDelay,
  setOnline,
  test,
} from '../sandbox'

const orderPath = 'pos/v1/orders'

const tap = (phone: FrameLocator, name: string) => phone.getByRole('button', { name }).click()
const paper = (page: Page) => page.getByLabel('Receipt printer').locator('canvas')

/** Types an amount on the pad and opens the payment page. */
async function sell(phone: FrameLocator, amount: string) {
  for (const key of amount) await phone.getByRole('button', { name: key, exact: true }).click()
  await tap(phone, 'মোট ৳')
}

/** Checks that the sale is complete, with its total and its due. A negative `rest` is the change. */
async function isDone(phone: FrameLocator, total: string, rest: string) {
  await expect(phone.getByRole('heading', { name: 'বিক্রয় সম্পন্ন হয়েছে' })).toBeVisible()
  await expect(phone.getByRole('term')).toHaveText(['মোট ', rest.startsWith('-') ? 'ফেরত ' : 'বাকি '])
  await expect(phone.getByRole('definition')).toHaveText([total, rest.replace('-', '')])
}

async function isEmptyCounter(phone: FrameLocator) {
  await expect(phone.getByRole('button', { name: 'মোট ৳০' })).toBeVisible()
}

/**
 * Returns four values of each request that placed or changed an order: its HTTP method, the payment method,
 * the customer's id and the paid amount.
 */
async function orders(backend: BackendControl) {
  const requests = (await backend.requests()).filter(
    ({ method, path }) => method !== 'GET' && path.includes(orderPath),
  )
  return requests.map(({ method, fields }) => {
    const form = new Map(fields)
    return [method, form.get('payment_method'), form.get('customer_id'), form.get('paid_amount')]
  })
}

test('two cash sales in a row each print a receipt', async ({ page, openModule, backend }) => {
  await page.setViewportSize({ width: 1280, height: 900 })
  const phone = await openModule('to_pos')
  await sell(phone, '100')
  await tap(phone, 'নগদ গ্রহণ')
  await isDone(phone, '৳ ১০৫', '৳ ০')

  await tap(phone, 'রিসিপ্ট প্রিন্ট করুন')
  await tap(phone, 'প্রিন্টার খুঁজুন')
  await tap(phone, 'Counter #2')
  await tap(phone, 'প্রিন্টার যুক্ত করুন')
  await phone.getByRole('switch').click()
  await pressBack(page)
  await expect(paper(page)).toHaveCount(1)
  await tap(phone, 'রিসিপ্ট প্রিন্ট করুন')
  await expect(paper(page)).toHaveCount(2)

  await tap(phone, 'নতুন বিক্রি শুরু করুন')
  await isEmptyCounter(phone)
  await sell(phone, '200')
  await phone.getByRole('textbox').fill('৩০০')
  await tap(phone, 'নগদ গ্রহণ')
  await isDone(phone, '৳ ২১০', '-৳ ৯০')
  await expect(paper(page)).toHaveCount(3)

  await pressBack(page)
  await isEmptyCounter(phone)
  expect(await orders(backend)).toEqual([
    ['POST', 'cod', undefined, '105.0'],
    ['POST', 'cod', undefined, '300.0'],
  ])
})

test('the due of a sale is recorded for its customer, and can be paid later', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await sell(phone, '1000')
  await phone.getByRole('textbox').fill('300')
  await tap(phone, 'নগদ গ্রহণ')
  await tap(phone, 'আব্দুল করিম')
  await isDone(phone, '৳ ১,০৫০', '৳ ৭৫০')
  await expect(phone.getByRole('button', { name: Labels.remove })).toHaveCount(0)
  await tap(phone, 'নতুন বিক্রি শুরু করুন')

  await sell(phone, '20')
  await tap(phone, 'বাকির খাতা')
  await tap(phone, 'Nusrat Jahan')
  await isDone(phone, '৳ ২১', '৳ ২১')
  await pressBack(page)
  await isEmptyCounter(phone)

  await page.evaluate(() => {
    window.host.answers.get_pos_order_id = '41'
    window.host.call('to_history_details')
  })
  await tap(phone, 'বাকি পরিশোধ ৳750')
  await tap(phone, 'নগদ গ্রহণ')
  await isDone(phone, '৳ ৭৫০', '৳ ০')
  await phone.getByRole('button', { name: Labels.close }).click()
  await expect(phone.getByText('পরিশোধ৳1,050.00')).toBeVisible()
  expect(await orders(backend)).toEqual([
    ['POST', 'cod', '503', '300.0'],
    ['POST', 'cod', '504', '0.0'],
    ['PUT', 'cod', '503', '750.0'],
  ])
})

test('a sale without a network is queued, can still change its customer, and is sent later', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await sell(phone, '100')
  await setOnline(page, false)
  await tap(phone, 'ডিজিটাল পেমেন্ট')
  await expect(phone.locator('.toast-host-message')).toHaveText('Please Connect to internet')
  await tap(phone, 'নগদ গ্রহণ')
  await isDone(phone, '৳ ১০৫', '৳ ০')
  await setOnline(page, true)
  await tap(phone, 'কাস্টমার যোগ করুন')
  await tap(phone, 'Nusrat Jahan')
  await expectToast(phone, 'Successful')

  const otherWindow = await page.context().newPage()
  await otherWindow.goto('/?open=to_pos')
  await backend.answer({ path: orderPath, status: 500, delay: replyDelay })
  await tap(moduleIn(otherWindow), 'সিঙ্ক করুন')
  await expect.poll(() => orders(backend)).toHaveLength(1)
  // The customer is removed only after the other window has stopped sending the sale.
  await tap(phone, Labels.remove)
  await expectToast(moduleIn(otherWindow), '৳১০৫: Server Error!')
  await expect(phone.getByText('Nusrat Jahan')).toHaveCount(0)
  await otherWindow.close()

  await tap(phone, 'নতুন বিক্রি শুরু করুন')
  await tap(phone, 'সিঙ্ক করুন')
  await expect(phone.getByRole('dialog')).toContainText('সফল ভাবে সিঙ্ক হয়েছে')
  expect(await orders(backend)).toEqual([
    ['POST', 'cod', '504', '105.0'],
    ['POST', 'cod', undefined, '105.0'],
  ])
})

test("the counter offers to send waiting sales once the network is back and the owner isn't typing, then updates its stock", async ({
  page,
  openModule,
}) => {
  const phone = await openModule('to_pos_list')
  const snack = productRow(phone, 'চানাচুর')
  const search = phone.getByRole('textbox', { name: Labels.search })
  await tap(phone, Labels.search)
  for (const [before, after] of [
    ['১২০', '১১৯'],
    ['১১৯', '১১৮'],
  ] as const) {
    await snack.click()
    await setOnline(page, false)
    await tap(phone, 'মোট ৳')
    await tap(phone, 'নগদ গ্রহণ')
    await tap(phone, 'নতুন বিক্রি শুরু করুন')
    await expect(snack).toContainText(before)
    await search.click()
    const check = page.waitForResponse(/v1%2Fsettings/)
    await setOnline(page, true)
    await check
    await search.fill('নেই')
    await expect(snack).toHaveCount(0)
    await expect(phone.getByRole('dialog')).toHaveCount(0)
    await search.fill('')
    await search.blur()
    await tap(phone, 'সিঙ্ক করুন')
    await expect(snack).toContainText(after)
    await pressBack(page)
  }
})

test('a failed payment link or a double tap does not place an order twice', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await hostAnswers(page, { payment_link: null })
  await sell(phone, '100')
  await tap(phone, 'ডিজিটাল পেমেন্ট')
  await tap(phone, 'Nusrat Jahan')
  await expect.poll(() => orders(backend)).toHaveLength(1)
  await expect(phone.getByRole('dialog')).toHaveCount(0)

  await backend.answer({ path: `${orderPath}*`, delay: replyDelay })
  await phone.getByRole('button', { name: 'নগদ গ্রহণ' }).dblclick()
  await expect(phone.getByRole('dialog')).toBeVisible()
  await pressBack(page)
  await expect(phone.getByRole('dialog')).toBeVisible()
  await isDone(phone, '৳ ১০৫', '৳ ০')
  expect(await orders(backend)).toEqual([
    ['POST', 'payment_link', '504', '0'],
    ['PUT', 'cod', '504', '105.0'],
  ])

  await tap(phone, 'এসএমএস- এ রিসিপ্ট শেয়ার করুন')
  await expectToast(phone, 'সফলভাবে এসএমএস রিকুয়েস্ট সম্পন্ন হয়েছে!')
  await tap(phone, 'নতুন বিক্রি শুরু করুন')
  await isEmptyCounter(phone)
})

test('an order is placed only once if its reply is lost, or comes after the module was closed', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await sell(phone, '100')
  await backend.answer({ path: orderPath, isLost: true })
  await tap(phone, 'নগদ গ্রহণ')
  await isDone(phone, '৳ ১০৫', '৳ ০')
  await tap(phone, 'নতুন বিক্রি শুরু করুন')
  await tap(phone, 'সিঙ্ক করুন')
  await expect(phone.getByRole('dialog')).toContainText('সফল ভাবে সিঙ্ক হয়েছে')
  expect(await orders(backend)).toHaveLength(1)

  await pressBack(page)
  await sell(phone, '100')
  // The module is closed before this reply comes.
  await backend.answer({ path: orderPath, delay: 30_000 })
  await tap(phone, 'নগদ গ্রহণ')
  await expect.poll(() => orders(backend)).toHaveLength(2)
  await page.evaluate(() => window.host.leave())
  await openModule('to_pos')
  await tap(phone, 'সিঙ্ক করুন')
  await expect(phone.getByRole('dialog')).toContainText('সফল ভাবে সিঙ্ক হয়েছে')
  expect(await orders(backend)).toHaveLength(2)
})

test("a bank's QR code can be requested again after a failure, and leaving its page ends the sale", async ({
  openModule,
  backend,
  page,
}) => {
  const phone = await openModule('to_pos')
  await backend.answer({ path: 'v1/partners/qr-payments/generate-qr', status: 500 })
  await sell(phone, '100')
  await tap(phone, 'আপনার QR কোড সেট করুন')
  await tap(phone, 'শাপলা ব্যাংক')
  await tap(phone, 'Nusrat Jahan')
  const failure = phone.getByRole('dialog', { name: 'সফল হয় নি।' })
  await failure.getByRole('button', { name: Labels.close }).click()

  await tap(phone, 'আপনার QR কোড সেট করুন')
  await tap(phone, 'শাপলা ব্যাংক')
  await expect(phone.getByRole('heading', { name: 'QR code' })).toBeVisible()
  await pressBack(page)
  await isEmptyCounter(phone)
  expect(await orders(backend)).toEqual([['POST', 'qr_payment', '504', '105.0']])
})
