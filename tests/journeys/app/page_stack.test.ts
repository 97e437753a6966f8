import type { Locator } from '@playwright/test'
import { Spoken } from '../../../src/common/ui/spoken'
import { button, expect, openGallery, pressBack, productRow, tap, test } from '../sandbox'

test('a page under others keeps its state and scroll, and gets their result', async ({ page }) => {
  const gallery = await openGallery(page, 'Standard dialogs')
  const list = gallery.locator('.gallery')
  const choose = gallery.getByRole('button', { name: 'Choose on a page above' })
  await gallery.getByText('Pages and dialogs over each other').click()
  await choose.scrollIntoViewIfNeeded()
  await list.evaluate(element => element.scrollBy(0, 40))
  const scroll = await list.evaluate(element => element.scrollTop)
  expect(scroll).toBeGreaterThan(0)

  await choose.click()
  await gallery.getByRole('button', { name: 'ডাল' }).click()
  await expect(choose).toContainText('ডাল')
  await choose.press('Enter')
  await expect(choose).toBeHidden()
  await pressBack(page)
  await expect(choose).toContainText('none')
  expect(await list.evaluate(element => element.scrollTop)).toBe(scroll)

  // Back goes to the top entry alone: the progress dialog goes, its page stays.
  const dialog = gallery.getByRole('dialog')
  await gallery.getByRole('button', { name: 'Progress dialog' }).click()
  await expect(dialog).toBeVisible()
  await page.goBack()
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()

  // A page over a dialog can be used, and the dialog is there again afterwards.
  await gallery.getByRole('button', { name: 'Dialog that a page covers' }).click()
  await gallery.getByRole('button', { name: 'Cover this dialog' }).click()
  await expect(dialog).toBeHidden()
  await gallery.getByRole('button', { name: 'চাল' }).click()
  await expect(dialog).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()
})

test('the page below stays in sight, out of reach, until the next one has something to show', async ({
  page,
  openModule,
}) => {
  let arrive = () => {}
  const arrived = new Promise<void>(resolve => {
    arrive = resolve
  })
  await page.route(/product_details_view.*\.js/, async route => {
    await arrived
    await route.continue()
  })
  const module = await openModule('to_stock_list')
  const row = productRow(module, 'মিনিকেট চাল')
  const [list, details] = [module.locator('.page-frame').nth(1), module.locator('.page-frame').nth(2)]

  // The field that is closed had the focus: the page takes it, and is read out by its title.
  await button(module, 'সার্চ করুন').click()
  await module.getByRole('textbox').press('a')
  await button(module, Spoken.close).click()
  await expect(list).toBeFocused()

  await row.click()
  await expect(details).toBeAttached()
  await expect(row).toBeVisible()
  expect(await row.click({ trial: true, timeout: 500 }).catch(() => 'out of reach')).toBe('out of reach')
  arrive()
  await expect(row).toBeHidden()
  await expect(details).toBeFocused()
  await expect(details).toHaveAccessibleName('পণ্যের বিস্তারিত')
})

test('what loses the focus without leaving the page hands it to the entry on top', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_accounting_expense_entry')
  await module.getByRole('button', { name: 'তারিখ' }).click()
  const calendar = module.getByRole('dialog')
  await calendar.getByLabel(Spoken.year).selectOption({ index: 0 })
  await button(module, Spoken.nextMonth).click()
  const back = button(module, Spoken.previousMonth)
  while (await back.isEnabled()) await back.click()
  await expect(calendar).toBeFocused()

  await pressBack(page)
  const amount = module.getByRole('textbox').first()
  await amount.focus()
  await amount.blur()
  await expect(module.locator('.page-frame').last()).toBeFocused()
})

test('the second tap of a hurried thumb lands on nothing that the first one has opened or closed', async ({
  page,
  openModule,
  backend,
}) => {
  const module = await openModule('to_pos')
  const menu = module.getByRole('dialog', { name: Spoken.menu })
  await tapTwice(button(module, Spoken.menu))
  await menu.getByRole('button', { name: 'বেচা-বিক্রি সেটিংস' }).click()
  // Where a value is edited, it is submitted next.
  await tapTwice(button(module, 'এডিট').first())
  await expect(button(module, 'সাবমিট')).toBeVisible()
  await pressBack(page)

  await tap(module, '5')
  await module.getByRole('button', { name: 'মোট ৳' }).click()
  await module.getByRole('button', { name: 'আপনার QR কোড সেট করুন' }).click()
  await tapTwice(module.getByRole('button', { name: 'শাপলা ব্যাংক' }))
  await expect(module.getByRole('button', { name: 'Nusrat Jahan' })).toBeVisible()
  await expect(module.getByRole('heading', { name: 'QR code' })).toBeHidden()
  expect(await backend.requests('pos/v1/orders')).toEqual([])

  // Two pages up, the counter would ask to drop the sale.
  await tapTwice(button(module, Spoken.back).last())
  await expect(module.getByRole('button', { name: 'নগদ গ্রহণ' })).toBeVisible()

  // Where the button for another try was, there are contacts now: whoever is picked owes the money.
  await backend.answer({ path: 'pos/v1/customers', status: 500 })
  await module.getByRole('button', { name: 'বাকির খাতা' }).click()
  await tapTwice(button(module, 'আবার চেষ্টা করুন'))
  await expect(module.getByRole('button', { name: 'Nusrat Jahan' })).toBeVisible()
  expect(await backend.requests('pos/v1/orders')).toEqual([])

  // The cross that closes the search stands where the tap has opened it.
  await tapTwice(button(module, Spoken.search))
  await expect(module.getByPlaceholder('নাম/ফোন নাম্বার লিখে সার্চ দিন')).toBeVisible()
})

/** By the page's own clock: a busy machine would be late with the second one. */
async function tapTwice(element: Locator) {
  await element.click({ trial: true })
  await element.evaluate(async target => {
    const { x, y, width, height } = target.getBoundingClientRect()
    const tap = () =>
      document
        .elementFromPoint(x + width / 2, y + height / 2)
        ?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
    tap()
    await new Promise(resolve => setTimeout(resolve, 350))
    tap()
  })
}
