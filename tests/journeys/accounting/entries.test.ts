/*
 * Writes entries through the forms of the accounting module, then looks for them in the lists,
 * ledgers and details that should show them. Pages below the top one stay in the document, so most
 * lookups go through onTopPage. Locators are evaluated at each use, which lets one locator serve
 * on several pages in turn. Requests recorded by the backend confirm what the screen can't show,
 * such as the picture that was sent. The last test uses the gallery instead of the module's home.
 */
import type { FrameLocator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, expectToast, onTopPage, openGallery, pressBack, setOnline, test } from '../sandbox'

/**
 * Lower pages keep their own back buttons in the document, so the search is limited to the top
 * page.
 */
const back = (module: FrameLocator) => onTopPage(module, '.page-back').click()

test('an expense is in every list of the books, keeps its picture when edited, and can be deleted', async ({
  openModule,
  backend,
}) => {
  const home = await openModule('to_accounting')
  await button(home, 'হিসাবের এন্ট্রি দিন').click()
  await button(home, 'ব্যয়ের এন্ট্রি').click()
  const amount = home.getByLabel('টাকার পরিমাণ *')
  // Types key by key, as fill would set the whole text at once. The minus is dropped, the
  // backspace removes the point, and 777 is left.
  await amount.pressSequentially('77-7.')
  await amount.press('Backspace')
  await expect(amount).toHaveValue('777')
  await button(home, 'বাকি').click()
  await home.getByLabel('পরিশোধকৃত টাকার পরিমান *').fill('77')
  // The due is the amount minus the paid part: 777 - 77 = 700.
  await expect(home.getByText('বাকি আছে ৭০০.০ টাকা')).toBeVisible()
  await home.getByRole('button', { name: 'কন্টাক্ট *' }).click()
  // The contact is filled in by that one click; the test chooses nobody from a list in the module.
  await expect(home.getByRole('button', { name: 'কন্টাক্ট *' })).toContainText('রহিমা বেগম')
  await button(home, Labels.addPicture).click()
  await expect(onTopPage(home, '.picture-preview')).toHaveCount(1)

  const head = home.getByRole('button', { name: 'খাত *' })
  await head.click()
  await button(home, 'দোকান ভাড়া').click()
  // Waits for the page with the accounts under this type, so that the next click doesn't hit a row
  // of the previous page.
  await expect(button(home, 'নতুন খাত যোগ করুন')).toBeVisible()
  await onTopPage(home, '.account-row').first().click()
  await expect(head).toContainText('দোকান ভাড়া')
  await button(home, 'সাবমিট করুন').click()
  await button(home, 'ঠিক আছে').click()

  // This locator means the entry on whichever page is on top when it is used: the home, the full
  // list or a ledger.
  const row = onTopPage(home, '.entry-row').filter({ hasText: '৭৭৭' })
  await expect(row).toContainText('বাকি')
  await button(home, ' সকল লেনদেন  > ').click()
  await expect(row).toHaveCount(1)
  await back(home)
  const cash = home.getByRole('button', { name: /^ক্যাশ/ })
  const rent = home.locator('.account-row', { hasText: 'দোকান ভাড়া' })
  // The entry must be listed exactly once in the ledger of the cash account and once in that of
  // its head.
  for (const ledger of [cash, rent]) {
    await ledger.click()
    await expect(onTopPage(home, '.ledger-header')).toBeVisible()
    await expect(row).toHaveCount(1)
    await back(home)
  }

  await row.click()
  await button(home, Labels.edit).click()
  await expect(onTopPage(home, '.picture-preview')).toHaveCount(1)
  await amount.fill('888')
  await home.getByLabel('নোট').fill('জানুয়ারি')
  await button(home, 'সাবমিট করুন').click()
  await button(home, 'ঠিক আছে').click()
  await expect(home.getByText('৳ ৮৮৮')).toBeVisible()
  // Keeps the requests that carried a file: one from creating the entry and one from editing it.
  const posts = (await backend.requests()).filter(({ files }) => files.length > 0)
  // Expects exactly two uploads whose first files are equally large. The edit didn't choose a
  // picture again, so the form must have sent the existing one.
  expect(posts.map(({ files }) => files[0]?.size)).toEqual([
    posts[0]?.files[0]?.size,
    posts[0]?.files[0]?.size,
  ])

  await button(home, Labels.erase).click()
  await button(home, 'হ্যাঁ, ডিলিট করতে চাই').click()
  await button(home, 'ঠিক আছে').click()
  // Waits for a loaded row first, since the check for the deleted entry would also pass on an
  // empty list.
  await expect(onTopPage(home, '.entry-row').first()).toBeVisible()
  await expect(onTopPage(home, '.entry-row').filter({ hasText: '৮৮৮' })).toHaveCount(0)
})

test('the list of entries applies its filters to every page, and can be used after a failure', async ({
  openModule,
  page,
  backend,
}) => {
  const home = await openModule('to_accounting')
  const rows = onTopPage(home, '.entry-row')
  await expect(rows.first()).toBeVisible()
  await backend.answer({ path: '*/income-expense-entries', status: 500 })
  await button(home, ' সকল লেনদেন  > ').click()
  // Closes the failure message first, then retries from the page behind it.
  await button(home, 'ফেরত যান').click()
  await button(home, 'আবার চেষ্টা করুন').click()
  await button(home, 'ব্যয়ের খাত').click()
  await expect(rows.filter({ hasText: 'বিক্রি' })).toHaveCount(0)
  await expect(rows).toHaveCount(15)
  // Scrolls the list and resolves when the movement has ended, so that the next step starts from a
  // settled position.
  const scrollTo = (end: 'top' | 'bottom') =>
    onTopPage(home, '.paged-list').evaluate(
      async (list, top) => {
        // Limits the target to what can be reached. With a scroll height of 1200 and a visible
        // height of 500, 1e6 becomes 700, and from position 0 the way is 700.
        const way = Math.min(top, list.scrollHeight - list.clientHeight) - list.scrollTop
        // Without movement the browser sends no scrollend event, and the promise below would wait
        // forever. The tolerance of one pixel covers fractional positions.
        if (Math.abs(way) < 1) return
        list.scrollTo({ top })
        await new Promise(resolve => list.addEventListener('scrollend', resolve, { once: true }))
      },
      end === 'top' ? 0 : 1e6,
    )
  // The second page is requested without a network. The first 15 rows must survive that failure.
  await setOnline(page, false)
  await scrollTo('bottom')
  await expectToast(home, 'No Internet Found!')
  // The floating button doesn't cover the last row.
  const [last, dial] = await Promise.all([
    rows.last().boundingBox(),
    button(home, 'হিসাবের এন্ট্রি দিন').boundingBox(),
  ])
  // The row's lower edge must lie above the button's upper edge. Both boxes are measured after
  // scrolling has ended.
  expect(last!.y + last!.height).toBeLessThan(dial!.y)
  // The list is unchanged after an entry was opened without a network.
  await rows.last().click()
  await expect(button(home, 'আবার চেষ্টা করুন')).toBeVisible()
  await pressBack(page)
  await expect(rows).toHaveCount(15)
  await setOnline(page, true)
  // The list is already at its end, so it has to move away and come back to ask for the next page
  // again.
  await scrollTo('top')
  await scrollTo('bottom')
  // Index 15 is the sixteenth row, the first one of the second page. The filter is checked again
  // with that page present.
  await expect(rows.nth(15)).toBeAttached()
  await expect(rows.filter({ hasText: 'বিক্রি' })).toHaveCount(0)

  // For an income, the head is the account that the money comes from.
  await button(home, 'আয়ের খাত').click()
  await rows.filter({ hasText: 'অনলাইন বিক্রি' }).first().click()
  const head = onTopPage(home, '.entry-details-row').filter({ hasText: 'অনলাইন বিক্রি' })
  await expect(head).toContainText('খাত')
})

test('a head that is added while writing an entry can be chosen for it', async ({ openModule, page }) => {
  const form = await openModule('to_accounting_income_entry')
  await form.getByRole('button', { name: 'খাত *' }).click()
  await button(form, Labels.search).click()
  await form.getByLabel('সার্চ করুন').fill('SERV')
  await expect(onTopPage(form, '.account-row')).toHaveCount(1)
  await onTopPage(form, '.account-row').click()
  // The quick second click must not open a second form: two matching name fields would make the
  // fill below fail.
  await button(form, 'নতুন খাত যোগ করুন').dblclick()
  await form.getByLabel('খাতের নাম *').fill('Home visits')
  await button(form, 'সেভ করুন').click()
  await button(form, 'ঠিক আছে').click()
  // The new head is expected at the end of the list.
  await onTopPage(form, '.account-row').last().click()
  await expect(form.getByRole('button', { name: 'খাত *' })).toContainText('Home visits')

  // The form asks before it closes, even if only a head was chosen.
  await pressBack(page)
  await button(form, 'এন্ট্রি যোগ করুন').click()
  await expect(form.getByRole('button', { name: 'খাত *' })).toContainText('Home visits')
})

test('an adjusted account has the balance that was entered', async ({ page }) => {
  const gallery = await openGallery(page, 'Accounting book')
  await button(gallery, 'ScreenBalanceAdjustment').click()
  await gallery.getByRole('button', { name: 'যে অ্যাকাউন্টে জমা হবে *' }).click()
  await gallery.locator('.account-row', { hasText: 'মোবাইল ওয়ালেট' }).click()
  // Enters the wanted balance itself, not a difference. A negative one is allowed, and the list
  // must show it with two decimals.
  await gallery.getByLabel('কাঙ্খিত ব্যালেন্স লিখুন *').fill('-250.5')
  await button(gallery, 'অ্যাডজাস্ট করুন').click()
  await button(gallery, 'ঠিক আছে').click()
  await button(gallery, 'AccountListPicker').click()
  await expect(gallery.locator('.account-row', { hasText: 'মোবাইল ওয়ালেট' })).toContainText('-২৫০.৫০')
})
