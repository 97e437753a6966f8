import type { FrameLocator, Page } from '@playwright/test'
import { Spoken } from '../../src/common/ui/spoken'
import { type BackendControl, button, expect, hostAnswers, pressBack, saying, test } from './sandbox'

const tap = (phone: FrameLocator, name: string) => phone.getByRole('button', { name }).click()
/** In the tab on show, or the whole page. */
const rows = (phone: FrameLocator) => phone.locator(':not([inert]) > .paged-list .order-card')
const row = (phone: FrameLocator, number: number) => rows(phone).filter({ hasText: `#${number}` })

/** Method, path and a field of everything that was changed at the back-end. */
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

test('an online order, from "Pending" to "Completed"', async ({ page, openModule, backend }) => {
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

test('a sale left half entered while a due is collected from the book, then finished', async ({
  page,
  openModule,
}) => {
  const phone = await openModule('to_pos')
  for (const key of '100') await phone.getByRole('button', { name: key, exact: true }).click()
  await tap(phone, Spoken.menu)
  await tap(phone, 'বিক্রির খাতা')
  await phone.getByRole('tab', { name: 'বাকি' }).click()
  await row(phone, 139).click()
  await tap(phone, 'বাকি পরিশোধ ৳120')
  await tap(phone, 'নগদ গ্রহণ')
  await tap(phone, Spoken.close)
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

test('a placed order edited up and down, exact to the paisa', async ({ page, openModule, backend }) => {
  const phone = await openModule('to_pos')
  await openOrder(page, '1')
  const settle = async (bill: string) => {
    await tap(phone, bill)
    await tap(phone, 'নগদ গ্রহণ')
    await tap(phone, Spoken.close)
    await tap(phone, 'অর্ডার আপডেট করুন')
  }
  await tap(phone, 'অর্ডার আপডেট করুন')
  await tap(phone, 'খোলা চিনি')
  await phone.getByLabel('একক প্রতি পণ্যের মূল্য').fill('131.35')
  const quantity = phone.getByRole('textbox').last()
  await expect(quantity).toHaveValue('3.0')
  // Sugar is sold by weight.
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

  // The shop sells it at 132 by now: the units that were ordered keep their price.
  await tap(phone, 'খোলা চিনি')
  await tap(phone, Spoken.more)
  await tap(phone, 'জি, আমি নিশ্চিত')
  await expect(phone.getByRole('button', { name: Spoken.more })).toHaveCount(2)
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

test('the book past its first page, filtered and searched; a found order deleted', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_history_list')
  await tap(phone, 'বেচা-বিক্রি')
  await expect(rows(phone)).toHaveCount(15)
  // A busy machine may lose the turn of a wheel.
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
  await saying(phone, 'An Error Has Occurred!')
  await expect(phone.getByRole('button', { name: 'Shipped', pressed: true })).toBeVisible()
  await expect(rows(phone)).toHaveCount(2)

  await tap(phone, Spoken.search)
  await phone.getByRole('textbox').fill('rahima')
  await expect(phone.getByText('দু:খিত, কোন অর্ডার')).toBeVisible()
  await phone.getByRole('textbox').fill('131')
  await row(phone, 131).click()
  const deleteOrder = async () => {
    await tap(phone, Spoken.menu)
    await tap(phone, 'অর্ডার ডিলিট করুন')
    await tap(phone, 'জি, আমি নিশ্চিত')
  }
  await backend.answer({
    method: 'DELETE',
    path: 'pos/v1/orders/31',
    body: { code: 400, message: 'Not now' },
  })
  await deleteOrder()
  await saying(phone, 'Not now')
  await deleteOrder()
  await saying(phone, 'অর্ডারটি ডিলিট করা হয়েছে !')
  await expect(row(phone, 131)).toHaveCount(0)
  await expect(phone.getByRole('textbox')).toHaveValue('131')
})

test('the note, the SMS and the receipt of an order', async ({ page, openModule, backend }) => {
  const phone = await openModule('to_pos')
  await openOrder(page, '39')
  await tap(phone, 'নোট যোগ করুন')
  await phone.getByRole('textbox').fill('কাল আসবেন')
  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/39', body: { code: 422, message: 'Too late' } })
  await tap(phone, 'সেভ করুন')
  // In the dialog: screen readers hear nothing from outside it.
  await expect(phone.getByRole('dialog').getByRole('status').getByText('Too late')).toBeVisible()
  await tap(phone, 'সেভ করুন')
  await expect(phone.getByRole('textbox')).toHaveCount(0)
  await expect(phone.getByText('কাল আসবেন')).toBeVisible()

  await hostAnswers(page, { get_wallet_balance: '1' })
  await tap(phone, Spoken.menu)
  await tap(phone, 'এস এম এস করুন')
  await saying(phone, 'দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
  await hostAnswers(page, { get_wallet_balance: '1.01' })
  await tap(phone, 'SMS করুন')
  await saying(phone, 'Successful')
  await tap(phone, Spoken.menu)
  await phone.getByRole('dialog').getByRole('button', { name: 'রিসিপ্ট ডাউনলোড' }).click()
  await expect
    .poll(() => page.evaluate(() => window.host.devices.dialler))
    .toEqual([expect.stringContaining('invoices/39.pdf')])
  expect((await changes(backend, 'note')).slice(-2)).toEqual([
    ['PUT', '/39', 'কাল আসবেন'],
    ['POST', '/39/send-sms', undefined],
  ])
})
