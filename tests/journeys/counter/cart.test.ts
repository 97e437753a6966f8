import type { FrameLocator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, expectToast, leaveForm, pressBack, productRow, test } from '../sandbox'

const field = (module: FrameLocator, name: string) => module.getByRole('textbox', { name, exact: true })
const lines = (module: FrameLocator) => module.locator('.sale-lines-row')

/** Checks the texts in the cart: its lines, the sums below them, and the bill. */
async function showsCart(module: FrameLocator, rows: string[], sums: string[], bill: string) {
  await expect(lines(module)).toHaveText(rows)
  await expect(module.locator('.cart-page-sums > *')).toHaveText(sums)
  await expect(button(module, `বিল ৳${bill}`)).toBeVisible()
}

test('all amounts of a sale are exact to the paisa, from the counter to the bill', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_pos_list')
  for (const name of ['মিনিকেট চাল', 'LED bulb 12W', 'LED bulb 12W', 'চানাচুর']) {
    await productRow(module, name).click()
  }
  await module.locator('.counter-view-cart').click()
  await showsCart(
    module,
    ['মিনিকেট চাল x ১৳72.00', 'LED bulb 12W x ২৳440.00', 'চানাচুর x ১৳45.00'],
    ['ডিসকাউন্ট৳0.00', 'ভ্যাট৳22.00', 'সর্বমোট ৳579.00'],
    '৫৭৯',
  )

  // Switches wholesale prices and VAT on and off.
  const wholesale = module.getByRole('switch', { name: 'পাইকারি দরে বিক্রি' })
  await wholesale.click()
  await expect(lines(module).first()).toHaveText('মিনিকেট চাল x ১৳68.00')
  await expect(button(module, 'বিল ৳৫৭৫')).toBeVisible()
  await wholesale.click()
  await button(module, Labels.menu).click()
  await button(module, 'ভ্যাট প্রযোজ্য নয়').click()
  await expect(module.locator('.cart-page-sums > *')).toHaveText(['ডিসকাউন্ট৳0.00', 'সর্বমোট ৳557.00'])
  await button(module, Labels.menu).click()
  await button(module, 'ভ্যাট প্রযোজ্য').click()

  // Invalid values for a line are refused, and the cart stays the same.
  await lines(module).filter({ hasText: 'LED' }).click()
  const [quantity, price, discount] = ['পণ্যের পরিমাণ', 'একক প্রতি পণ্যের মূল্য', 'একক প্রতি ডিসকাউন্ট']
  await expect(field(module, quantity!)).toHaveValue('2.0')
  for (const name of [price!, discount!, quantity!]) {
    const before = await field(module, name).inputValue()
    await field(module, name).fill('')
    await button(module, 'আপডেট করুন').click()
    await expectToast(module, 'Please Give Valid Input')
    await field(module, name).fill(before)
  }
  await field(module, discount!).fill('0.34')
  await field(module, price!).fill('0.33')
  await button(module, 'আপডেট করুন').click()
  await expectToast(module, 'Please Give Valid Input')
  await leaveForm(page)
  await expect(lines(module).filter({ hasText: 'LED' })).toHaveText('LED bulb 12W x ২৳440.00')

  await lines(module).filter({ hasText: 'LED' }).click()
  await field(module, price!).fill('33.35')
  await field(module, discount!).fill('0.02')
  await button(module, Labels.more).click()
  await expect(module.locator('output')).toHaveText('৳99.99')
  await button(module, 'আপডেট করুন').click()
  await lines(module).filter({ hasText: 'চানাচুর' }).click()
  await button(module, Labels.less).click()
  await button(module, 'আপডেট করুন').click()
  await showsCart(
    module,
    ['মিনিকেট চাল x ১৳72.00', 'LED bulb 12W x ৩৳99.99'],
    ['ডিসকাউন্ট৳0.00', 'ভ্যাট৳5.00', 'সর্বমোট ৳176.99'],
    '১৭৬.৯৯',
  )

  // The order discount applies to the lines and VAT together, before rounding.
  await module.locator('.cart-page-sums').getByRole('button').click()
  await expect(module.getByText('বিক্রয় মূল্য ৳176.99')).toBeVisible()
  await module.getByText('% শতকরা').click()
  await field(module, 'শতকরা ডিসকাউন্টের পরিমাণ (%)').fill('12.5')
  await field(module, 'শতকরা ডিসকাউন্টের বিবরণ').fill('ঈদ')
  await button(module, 'প্রয়োগ করুন').click()
  await showsCart(
    module,
    ['মিনিকেট চাল x ১৳72.00', 'LED bulb 12W x ৩৳99.99'],
    ['ডিসকাউন্টবিবরণ -ঈদ৳22.12', 'ভ্যাট৳5.00', 'সর্বমোট ৳154.87'],
    '১৫৪.৮৭',
  )
  await button(module, Labels.menu).click()
  await button(module, 'ডিসকাউন্ট আপডেট করুন').click()
  await expect(field(module, 'শতকরা ডিসকাউন্টের পরিমাণ (%)')).toHaveValue('12.5')
  await button(module, 'বাতিল করুন').click()
  await expect(button(module, 'বিল ৳১৫৪.৮৭')).toBeVisible()
  await module.locator('.cart-page-sums').getByRole('button').click()
  await module.getByText('৳ নগদ').click()
  await field(module, 'নগদ ডিসকাউন্টের পরিমাণ (৳)').fill('100')
  await button(module, 'প্রয়োগ করুন').click()
  await expect(button(module, 'বিল ৳৭৬.৯৯')).toBeVisible()

  // The discount is now higher than the price of the goods. A negative bill can't be paid.
  await lines(module).filter({ hasText: 'LED' }).click()
  await field(module, quantity!).fill('0')
  await button(module, 'আপডেট করুন').click()
  await button(module, 'বিল ৳-২৮').click()
  await expectToast(module, 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না')

  await button(module, Labels.menu).click()
  await button(module, 'সব পণ্য বাদ দিন').click()
  await button(module, 'মুছতে চাইনা').click()
  await expect(lines(module)).toHaveCount(1)
  await button(module, Labels.menu).click()
  await button(module, 'সব পণ্য বাদ দিন').click()
  await button(module, 'ঠিক আছে').click()
  await expect(module.getByText('মোট ৳০')).toBeVisible()
  await expect(module.locator('.counter-view-cart')).toBeHidden()
})

test('the customer of a sale is added, changed and removed', async ({ page, backend, openModule }) => {
  const module = await openModule('to_pos_list')
  await productRow(module, 'মিনিকেট চাল').click()
  await module.locator('.counter-view-cart').click()
  const card = module.locator('.customer-section')
  const contacts = module.locator('.customer-list-row')

  // Back closes the search, not the page.
  await button(module, 'কাস্টমার যোগ করুন').click()
  await expect(contacts).toHaveCount(7)
  await button(module, Labels.search).click()
  await module.getByRole('textbox').fill('017')
  await expect(contacts).toHaveText(['রহিমা বেগম01711000501', 'Shirin Akter01711000507'])
  await module.getByRole('textbox').fill('+88')
  await expect(module.getByText('এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।')).toBeVisible()
  await expect(contacts).toHaveCount(0)
  await pressBack(page)
  await expect(contacts).toHaveCount(7)
  await button(module, Labels.search).click()
  await module.getByRole('textbox').fill('KARIM')
  await contacts.click()
  await expect(card).toHaveText('Karim Traders01811000502')

  await button(module, Labels.change).click()
  await contacts.filter({ hasText: 'Karim Traders' }).click()
  await expectToast(module, 'এই কাস্টমারটি অলরেডি অর্ডারে সংযুক্ত আছে')

  // The host adds a new contact. If the list can't be reloaded afterwards, it keeps its rows.
  await backend.answer({ path: 'pos/v1/customers', status: 500 })
  await button(module, '+ নতুন কন্টাক্ট').click()
  await expect.poll(async () => (await backend.requests('pos/v1/customers')).length).toBe(3)
  await contacts.filter({ hasText: 'Nusrat Jahan' }).click()
  await expect(card).toHaveText('Nusrat Jahan01611000504')
  await button(module, Labels.remove).click()
  await expect(card).toHaveText('কাস্টমার যোগ করুন')

  await backend.answer({ path: 'pos/v1/customers', body: { customers: [] } })
  await button(module, 'কাস্টমার যোগ করুন').click()
  await expect(module.getByText('লিস্টে কোন কন্টাক্ট নেই!')).toBeVisible()
})
