import type { Locator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, openGallery, pressBack, productRow, tap, test } from '../sandbox'

test('a page keeps its state and scroll position below other pages, and gets their result', async ({
  page,
}) => {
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

  // Back only closes the top entry: the progress dialog, but not its page.
  const dialog = gallery.getByRole('dialog')
  await gallery.getByRole('button', { name: 'Progress dialog' }).click()
  await expect(dialog).toBeVisible()
  await page.goBack()
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()

  // A page above a dialog can be used. The dialog is shown again when that page closes.
  await gallery.getByRole('button', { name: 'Dialog that a page covers' }).click()
  await gallery.getByRole('button', { name: 'Cover this dialog' }).click()
  await expect(dialog).toBeHidden()
  await gallery.getByRole('button', { name: 'চাল' }).click()
  await expect(dialog).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()
})

test('the old page stays visible, but ignores taps, until the next page has content', async ({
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

  // When the search field closes, its page gets the focus, and screen readers read the page's title.
  await button(module, 'সার্চ করুন').click()
  await module.getByRole('textbox').press('a')
  await button(module, Labels.close).click()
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

test('the top page or dialog gets the focus when a control on it loses the focus', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_accounting_expense_entry')
  await module.getByRole('button', { name: 'তারিখ' }).click()
  const calendar = module.getByRole('dialog')
  await calendar.getByLabel(Labels.year).selectOption({ index: 0 })
  await button(module, Labels.nextMonth).click()
  const back = button(module, Labels.previousMonth)
  while (await back.isEnabled()) await back.click()
  await expect(calendar).toBeFocused()

  await pressBack(page)
  const amount = module.getByRole('textbox').first()
  await amount.focus()
  await amount.blur()
  await expect(module.locator('.page-frame').last()).toBeFocused()
})

test('a quick second tap has no effect on what the first tap has opened or uncovered', async ({
  page,
  openModule,
  backend,
}) => {
  const module = await openModule('to_pos')
  const menu = module.getByRole('dialog', { name: Labels.menu })
  await tapTwice(button(module, Labels.menu))
  await menu.getByRole('button', { name: 'বেচা-বিক্রি সেটিংস' }).click()
  // The submit button appears where the edit button was.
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

  // The second tap must not also leave the payment page.
  await tapTwice(button(module, Labels.back).last())
  await expect(module.getByRole('button', { name: 'নগদ গ্রহণ' })).toBeVisible()

  // Contacts appear where the retry button was. The second tap must not record the sale as a contact's due.
  await backend.answer({ path: 'pos/v1/customers', status: 500 })
  await module.getByRole('button', { name: 'বাকির খাতা' }).click()
  await tapTwice(button(module, 'আবার চেষ্টা করুন'))
  await expect(module.getByRole('button', { name: 'Nusrat Jahan' })).toBeVisible()
  expect(await backend.requests('pos/v1/orders')).toEqual([])

  // The button that closes the search appears where the search button was.
  await tapTwice(button(module, Labels.search))
  await expect(module.getByPlaceholder('নাম/ফোন নাম্বার লিখে সার্চ দিন')).toBeVisible()
})

/** Taps twice, 350 ms apart. The page itself makes both taps, since a busy machine could delay the second. */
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
