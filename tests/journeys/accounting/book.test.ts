/*
 * Drives the accounting module in a browser against a backend whose replies a test can replace. A
 * test sets a failure or a delay with backend.answer, acts on the page, and later reads what was
 * sent with backend.requests. Order matters: a reply is set before the action that asks for it,
 * and a visible result is awaited before requests are counted. The journeys cover the home, the
 * report, the heads of accounts and enlarged text.
 */
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, pressBack, replyDelay, test } from '../sandbox'

test('the accounting home reloads only the section that failed, and shows a new account', async ({
  page,
  openModule,
  backend,
}) => {
  const path = 'v2/accounting/home/due-collection-balance'
  // The failure is a code inside the reply's body. No HTTP status is set here, unlike the failure
  // of the asset balance further down.
  await backend.answer({ path, body: { code: 500 } })
  const home = await openModule('to_accounting')
  const dues = home.locator('.home-section', { hasText: 'বাকির হিসাব (মোট)' })
  await button(home, 'রিফ্রেশ করুন').click()
  await expect(dues).toContainText('ব্যালেন্স (বাকি)')
  // One request came from opening the home and one from the refresh button. The other section
  // still has its single request, so the refresh didn't touch it.
  expect(await backend.requests(path)).toHaveLength(2)
  expect(await backend.requests('v2/accounting/home/asset-balance')).toHaveLength(1)

  const accounts = home.locator('.home-section').first()
  await accounts.getByRole('button', { name: 'যোগ করুন' }).click()
  await home.getByLabel('অ্যাকাউন্টের নাম *').fill('Savings 7')
  await home.getByLabel('ওপেনিং ব্যালেন্স ').fill('1500.5')
  await button(home, 'সেভ করুন').click()
  await button(home, 'ঠিক আছে').click()
  await expect(accounts).toContainText('Savings')
  // The typed 1500.5 gets a thousands separator, two decimals and Bengali digits.
  await expect(accounts).toContainText('১,৫০০.৫০')

  // The list of accounts contains the new account too. If nothing is changed there, the home isn't reloaded.
  await backend.answer({ path: '*/asset-balance', status: 500 })
  await accounts.getByRole('button', { name: 'মোট ব্যালেন্স' }).click()
  await button(home, 'আবার চেষ্টা করুন').click()
  await expect(home.locator('.account-row', { hasText: 'Savings' })).toContainText('১,৫০০.৫০')
  // Adding the account may have reloaded the home, so the number is taken just before going back
  // instead of being written as a constant.
  const before = (await backend.requests(path)).length
  await pressBack(page)
  // Waits until the home is on top again. Counting right after the key press could miss a reload
  // that was about to start.
  await expect(button(home, Labels.menu)).toBeVisible()
  expect(await backend.requests(path)).toHaveLength(before)
})

test('the report applies its filters to every page of the list', async ({ openModule, backend }) => {
  const home = await openModule('to_accounting')
  await home.getByRole('button', { name: 'আরও দেখুন' }).click()
  const rows = home.locator('.paged-list .account-row')
  // Selects all time: on the first day of a month, the month has no expenses yet.
  await home.locator('.book-filter-bar-period button').last().click()
  await home.locator('.icon-menu-row').first().click()
  // Waits for the second page: its request could otherwise get the delayed reply that is meant for expenses.
  await expect(rows.nth(15)).toBeAttached()
  // The delay keeps the loading state on the screen long enough for the checks below to see it.
  await backend.answer({ path: '*/account-list-balance', delay: replyDelay })
  await button(home, 'ব্যয়ের খাত').click()
  // The old rows are removed at once, since the owner could take them for expenses.
  await expect(rows).toHaveCount(0)
  await expect(home.getByRole('progressbar', { name: Labels.loading })).toBeVisible()
  await expect(rows.first()).toBeVisible()
  // This is checked after a new row is visible, because a list that is still empty would pass too.
  await expect(rows.filter({ hasText: 'বিক্রি' })).toHaveCount(0)
  // Index 14 is the fifteenth row, so the first page of 15 is complete before the list is scrolled
  // for the next one.
  await expect(rows.nth(14)).toBeAttached()
  await home.locator('.paged-list').evaluate(list => list.scrollTo(0, list.scrollHeight))
  await expect(rows.filter({ hasText: 'নৈশ প্রহরী' })).toHaveCount(1)
  const queries = (await backend.requests('v2/accounting/home/account-list-balance')).map(
    ({ query }) => query,
  )
  // Offset 15 with limit 15 is the second page. It must repeat the chosen root account, and the
  // empty dates that stand for all time.
  expect(queries.at(-1)).toEqual({
    start_date: '',
    end_date: '',
    root_account: 'expense',
    limit: '15',
    offset: '15',
  })
})

test('a head is added to an account type found by a search, then renamed and deleted', async ({
  openModule,
}) => {
  const home = await openModule('to_accounting')
  await button(home, Labels.menu).click()
  await button(home, 'খাতের তালিকা').click()
  await button(home, Labels.search).click()
  // Capital letters are typed, and one group must remain. The click below relies on that, since a
  // locator that matches several rows makes Playwright fail.
  await home.getByLabel('সার্চ করুন').fill('RENT')
  await expect(home.locator('.chart-of-accounts')).toHaveCount(1)
  await home.locator('.chart-of-accounts .account-row').click()

  await button(home, 'নতুন খাত যোগ করুন').click()
  const name = home.getByLabel('খাতের নাম *')
  await name.fill('Godown')
  // Going back to the account types would discard the name, so a dialog asks first.
  await home.getByRole('button', { name: 'প্রধান খাত' }).click()
  // This answer keeps the form open with the typed name, which is saved below and then looked for
  // in the list.
  await button(home, 'এন্ট্রি যোগ করুন').click()
  await button(home, Labels.chooseIcon).click()
  await button(home, 'home').click()
  await button(home, 'সেভ করুন').click()
  await button(home, 'সেভ করুন').click()
  await button(home, 'ঠিক আছে').click()

  await home.locator('.account-row', { hasText: 'Godown' }).click()
  await name.fill('গুদাম')
  await button(home, 'আপডেট করুন').click()
  await button(home, 'ঠিক আছে').click()

  const renamed = home.locator('.account-row', { hasText: 'গুদাম' })
  await renamed.click()
  await button(home, Labels.erase).click()
  await button(home, 'হ্যাঁ, ডিলিট করতে চাই').click()
  await button(home, 'ঠিক আছে').click()
  await expect(renamed).toHaveCount(0)

  // A head with entries can't be deleted, and a message says why.
  await button(home, 'দোকান ভাড়া').click()
  // The account with the rent entries is a head too, so its deletion goes through the same dialog
  // as above but ends in a refusal.
  await button(home, Labels.erase).click()
  await button(home, 'হ্যাঁ, ডিলিট করতে চাই').click()
  await expect(home.getByText('এই খাতে লেনদেন আছে, তাই ডিলিট করা যাবে না।')).toBeVisible()
})

test.describe('with large text, in a web view that enlarges only the letters', () => {
  test.use({ isMobile: true, hasTouch: true })

  test('amounts are not cut off', async ({ page, openModule }) => {
    // Adds the style to the module's own HTML before the browser parses it, so the text is large
    // from the first layout on.
    await page.route('**/module/', async route => {
      const response = await route.fetch()
      const html = (await response.text()).replace(
        '</head>',
        '<style>body{text-size-adjust:200%}</style></head>',
      )
      await route.fulfill({ response, body: html })
    })
    const home = await openModule('to_accounting')
    const figures = home.locator('.amount-block-figure .fitted-text > span')
    // Waits for a figure with a comma and a later point, such as ১,৫০০.৫০. Measuring earlier could
    // pass on an amount that hasn't loaded.
    await expect(figures.first()).toHaveText(/,.*\./)
    // Content wider than its box is cut off. Returning the texts instead of a count lets a failure
    // show which amounts are affected.
    const cut = (all: Element[]) =>
      all.filter(one => one.scrollWidth > one.clientWidth).map(one => one.textContent)
    expect(await figures.evaluateAll(cut)).toEqual([])
  })
})
