import type { FrameLocator, Page } from '@playwright/test'
import { Labels } from '../../src/common/ui/labels'
import {
  type BackendControl,
  button,
  expect,
  expectToast,
  hostAnswers,
  pressBack,
  replyDelay,
  test,
} from './sandbox'

const tap = (phone: FrameLocator, name: string) => phone.getByRole('button', { name }).click()
/** Returns the orders in the visible tab, or on the whole page if there are no tabs. */
const rows = (phone: FrameLocator) => phone.locator(':not([inert]) > .paged-list .order-card')
const row = (phone: FrameLocator, number: number) => rows(phone).filter({ hasText: `#${number}` })

/** Returns the method, the path and one field of each request that changed an order. */
async function changes(backend: BackendControl, field: string) {
  const requests = (await backend.requests()).filter(({ method }) => method !== 'GET')
  return requests.map(({ method, path, fields }) => [
    method,
    path.replace(/^.*orders/, ''),
    new Map(fields).get(field),
  ])
}

async function openOrder(page: Page, id: string) {
  await page.evaluate(named => {
    window.host.answers.get_pos_order_id = named
    window.host.call('to_history_details')
  }, id)
}

test('an online order is accepted, delivered and completed', async ({ page, openModule, backend }) => {
  const phone = await openModule('to_history_list')
  const channel = phone.getByRole('button', { name: 'অনলাইন স্টোর' })
  await expect(channel).toContainText('2')
  await channel.click()
  await row(phone, 140).click()
  await tap(phone, 'অর্ডার গ্রহন করুন')
  await tap(phone, 'হ্যাঁ, গ্রহণ করতে চাই')
  await tap(phone, 'ডেলিভার করুন')
  await tap(phone, 'না, আমি নিশ্চিত নই')
  await tap(phone, 'ডেলিভার করুন')
  await tap(phone, 'হ্যাঁ, ডেলিভার করতে চাই')
  await tap(phone, 'ডেলিভারি সম্পন্ন')
  await tap(phone, 'হ্যাঁ, ডেলিভারি সম্পন্ন')
  await expect(phone.getByRole('heading', { name: 'Completed' })).toBeVisible()
  await expect(phone.getByRole('button', { name: 'বাতিল করুন' })).toHaveCount(0)
  await expect(phone.getByRole('dialog')).toHaveCount(0)
  expect(await changes(backend, 'status')).toEqual([
    ['POST', '/40/update-status', 'Processing'],
    ['POST', '/40/update-status', 'Shipped'],
    ['POST', '/40/update-status', 'Completed'],
  ])
  await pressBack(page)
  await expect(row(phone, 140)).toContainText('Completed')
  await pressBack(page)
  await expect(channel).toContainText('1')
})

test('the current sale is restored after a due was collected from the sales book', async ({
  page,
  openModule,
}) => {
  const phone = await openModule('to_pos')
  for (const key of '100') await phone.getByRole('button', { name: key, exact: true }).click()
  await tap(phone, Labels.menu)
  await tap(phone, 'বিক্রির খাতা')
  await phone.getByRole('tab', { name: 'বাকি' }).click()
  await row(phone, 139).click()
  await tap(phone, 'বাকি পরিশোধ ৳120')
  await tap(phone, 'নগদ গ্রহণ')
  await tap(phone, Labels.close)
  await expect(phone.getByText('পরিশোধিত', { exact: true }).last()).toBeVisible()
  await pressBack(page)
  await expect(row(phone, 139)).toHaveCount(0)
  await pressBack(page)
  await phone.getByRole('button', { name: '5', exact: true }).click()
  await tap(phone, 'মোট ৳১,০০৫')
  await tap(phone, 'নগদ গ্রহণ')
  await expect(phone.getByRole('definition').first()).toHaveText('৳ ১,০৫৫.২৫')
  await tap(phone, 'বিক্রির তালিকা দেখুন')
  await expect(row(phone, 141)).toContainText('1,055.25')
  await pressBack(page)
  await expect(phone.getByRole('button', { name: 'মোট ৳০' })).toBeVisible()
})

test('changing a placed order charges or refunds the difference, exact to the paisa', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await openOrder(page, '1')
  const settle = async (bill: string) => {
    await tap(phone, bill)
    await tap(phone, 'নগদ গ্রহণ')
    await tap(phone, Labels.close)
    await tap(phone, 'অর্ডার আপডেট করুন')
  }
  await tap(phone, 'অর্ডার আপডেট করুন')
  await tap(phone, 'খোলা চিনি')
  await phone.getByLabel('একক প্রতি পণ্যের মূল্য').fill('131.35')
  const quantity = phone.getByRole('textbox').last()
  await expect(quantity).toHaveValue('3.0')
  // Sugar is sold by weight, so its quantity can have decimals.
  for (const [weight, sum] of [
    ['2.4', '৳315.24'],
    ['3', '৳394.05'],
  ] as const) {
    await quantity.click()
    await page.keyboard.type(weight)
    await expect(quantity).toHaveValue(weight)
    await expect(phone.locator('output').last()).toHaveText(sum)
  }
  await tap(phone, 'আপডেট করুন')
  await settle('বিল ৳২৪৪.০৫')

  // The shop now sells sugar at 132 taka. The units that are already in the order keep their price.
  await tap(phone, 'খোলা চিনি')
  await tap(phone, Labels.more)
  await tap(phone, 'জি, আমি নিশ্চিত')
  await expect(phone.getByRole('button', { name: Labels.more })).toHaveCount(2)
  await tap(phone, 'আপডেট করুন')
  await settle('বিল ৳১৩২')

  await tap(phone, 'বাজারের ব্যাগ')
  await tap(phone, 'বাদ দিন')
  await tap(phone, 'জি, আমি নিশ্চিত')
  await tap(phone, 'ফেরত ৳৫০')
  await expect(phone.getByRole('term')).toHaveText(['মোট ', 'ফেরত '])
  await expect(phone.getByRole('definition')).toHaveText(['৳ ৫০', '৳ ৫০'])
  await pressBack(page)
  await expect(phone.getByText('পরিশোধ৳526.05')).toBeVisible()
  expect(await changes(backend, 'paid_amount')).toEqual([
    ['PUT', '/1', '244.05'],
    ['PUT', '/1', '132.0'],
    ['PUT', '/1', '-50.0'],
  ])
})

test('the sales book loads more pages, can be filtered and searched, and removes a deleted order', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_history_list')
  await tap(phone, 'বেচা-বিক্রি')
  await expect(rows(phone)).toHaveCount(15)
  // Scrolls by script, since a busy machine may miss an event of the mouse wheel.
  await phone
    .locator(':not([inert]) > .paged-list')
    .evaluate(list => list.scrollTo({ top: list.scrollHeight, behavior: 'instant' }))
  await expect(rows(phone)).toHaveCount(27)
  await pressBack(page)

  await tap(phone, 'অনলাইন স্টোর')
  await button(phone, 'Shipped').click()
  await expect(rows(phone)).toHaveCount(2)
  await backend.answer({ method: 'GET', path: 'pos/v1/orders', status: 500 })
  await button(phone, 'Pending').click()
  await expectToast(phone, 'An Error Has Occurred!')
  await expect(phone.getByRole('button', { name: 'Shipped', pressed: true })).toBeVisible()
  await expect(rows(phone)).toHaveCount(2)

  await tap(phone, Labels.search)
  await phone.getByRole('textbox').fill('rahima')
  await expect(phone.getByText('দু:খিত, কোন অর্ডার')).toBeVisible()
  await phone.getByRole('textbox').fill('131')
  await backend.answer({ method: 'GET', path: 'pos/v1/orders/31', delay: replyDelay })
  await row(phone, 131).click()
  const deleteOrder = async () => {
    await tap(phone, Labels.menu)
    // At first, the menu is already open when the order appears behind it.
    await expect(phone.locator('.order-details')).toBeVisible()
    await tap(phone, 'অর্ডার ডিলিট করুন')
    await tap(phone, 'জি, আমি নিশ্চিত')
  }
  await backend.answer({
    method: 'DELETE',
    path: 'pos/v1/orders/31',
    body: { code: 400, message: 'Not now' },
  })
  await deleteOrder()
  await expectToast(phone, 'Not now')
  await deleteOrder()
  await expectToast(phone, 'অর্ডারটি ডিলিট করা হয়েছে !')
  await expect(row(phone, 131)).toHaveCount(0)
  await expect(phone.getByRole('textbox')).toHaveValue('131')
})

test('an order gets a note, and its receipt is sent by SMS and downloaded', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  await openOrder(page, '39')
  await tap(phone, 'নোট যোগ করুন')
  await phone.getByRole('textbox').fill('কাল আসবেন')
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/39', body: { code: 422, message: 'Too late' } })
  await tap(phone, 'সেভ করুন')
  // The message must be inside the dialog, since screen readers ignore everything outside.
  await expect(phone.getByRole('dialog').getByRole('status').getByText('Too late')).toBeVisible()
  await tap(phone, 'সেভ করুন')
  await expect(phone.getByRole('textbox')).toHaveCount(0)
  await expect(phone.getByText('কাল আসবেন')).toBeVisible()

  await hostAnswers(page, { get_wallet_balance: '1' })
  await tap(phone, Labels.menu)
  await tap(phone, 'এস এম এস করুন')
  await expectToast(phone, 'দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
  await hostAnswers(page, { get_wallet_balance: '1.01' })
  await tap(phone, 'SMS করুন')
  await expectToast(phone, 'Successful')
  await tap(phone, Labels.menu)
  await phone.getByRole('dialog').getByRole('button', { name: 'রিসিপ্ট ডাউনলোড' }).click()
  await expect
    .poll(() => page.evaluate(() => window.host.devices.dialler))
    .toEqual([expect.stringContaining('invoices/39.pdf')])
  expect((await changes(backend, 'note')).slice(-2)).toEqual([
    ['PUT', '/39', 'কাল আসবেন'],
    ['POST', '/39/send-sms', undefined],
  ])
})
