/*
 * Walks through the accounting screens like an owner and compares the analytics events that the
 * host received with one ordered list. The simulated host logs each call, and the events helper
 * picks out and parses the analytics ones. Every visit, and the order of visits, therefore
 * matters: an added or skipped step changes the expected list, and also the medium field that
 * names the earlier screen. Visible content is awaited at several points before leaving, so that a
 * screen has loaded before it is closed.
 */
import type { Page } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, onTopPage, pressBack, test } from '../sandbox'

/**
 * Returns the analytics events, except for the event of the home screen: its fields depend on how much had
 * loaded. A unit test of the home screen checks it.
 */
const events = (page: Page) =>
  page.evaluate(() =>
    window.host.log
      .filter(({ method }) => method === 'set_clevertap_event')
      .map(({ argument }) => JSON.parse(argument as string) as Record<string, string>)
      .filter(({ eventName }) => eventName !== 'view_expense_tracker_landing'),
  )

test('each screen sends its events to the host, and names the screen that the owner came from', async ({
  openModule,
  page,
}) => {
  const home = await openModule('to_accounting')
  // Expects the home to be on top, since that is where the menu is opened.
  const choose = async (entry: string) => {
    await button(home, Labels.menu).click()
    await button(home, entry).click()
  }
  await expect(onTopPage(home, '.account-row').first()).toBeVisible()

  await choose('অ্যাকাউন্ট সমূহ')
  // The last account is the one named Mobile wallet in the expected events of its ledger and its
  // form.
  await onTopPage(home, '.account-row').last().click()
  await button(home, Labels.edit).click()
  await expect(home.getByLabel('অ্যাকাউন্টের নাম *')).toBeVisible()
  await pressBack(page)
  // Waits until the ledger is uncovered before the next press. The two presses after it close the
  // ledger and the list of accounts.
  await expect(onTopPage(home, '.ledger-header')).toBeVisible()
  await pressBack(page)
  await pressBack(page)

  await choose('খাতের তালিকা')
  await button(home, 'দোকান ভাড়া').click()
  await button(home, 'নতুন খাত যোগ করুন').click()
  await button(home, Labels.chooseIcon).click()
  await expect(onTopPage(home, '.icon-picker')).toBeVisible()
  // Closes four pages: the icon picker, the form for a new head, the accounts under the chosen
  // type, and the list of types.
  for (let pages = 0; pages < 4; pages++) await pressBack(page)

  await home.getByRole('button', { name: 'আরও দেখুন' }).click()
  await onTopPage(home, '.account-row').first().click()
  await onTopPage(home, '.entry-row').first().click()
  await expect(home.getByText('হিসাবের ধরন')).toBeVisible()
  // Closes the entry's details, the ledger and the report, which leads back to the home.
  for (let pages = 0; pages < 3; pages++) await pressBack(page)

  await button(home, ' সকল লেনদেন  > ').click()
  await button(home, 'ব্যয়ের খাত').click()
  await button(home, 'হিসাবের এন্ট্রি দিন').click()
  await button(home, 'ব্যয়ের এন্ট্রি').click()
  // An entered amount makes the form ask before it closes, which the two events about leaving
  // need.
  await home.getByLabel('টাকার পরিমাণ *').fill('5')
  await home.getByRole('button', { name: 'যে একাউন্ট থেকে যাবে *' }).click()
  await onTopPage(home, '.account-row').first().click()
  // This press opens the question instead of closing the form. The answer below confirms leaving.
  await pressBack(page)
  await button(home, 'না, এখন নয়').click()
  // The list of entries must be visible again before the last press, or that press could come too
  // early.
  await expect(button(home, 'ব্যয়ের খাত')).toBeVisible()
  await pressBack(page)

  const landing = 'screen_accounting_home_landing'
  // Shared by the two menu choices, which differ in the selected menu alone.
  const chosen = { eventName: 'select_from_overflow_menu', source: landing, medium: landing }
  // The list of accounts sends this same event three times before the ledger opens, so it stands
  // three times below. Numbers are sent as text.
  const accounts = {
    eventName: 'view_account_list',
    source: 'account_list_main',
    medium: landing,
    'total accounts': '3',
  }
  // Spread into the three events of the expense form. In the last one, a later type in small
  // letters replaces this one.
  const expense = { source: 'expense_entry_main', type: 'Expense' }
  // The order is compared too. The form's medium changes on the way: it is the home when the form
  // opens, and the list of accounts once the owner has returned from choosing one.
  expect(await events(page)).toEqual([
    { ...chosen, 'selected menu': 'Account List' },
    accounts,
    accounts,
    accounts,
    {
      eventName: 'view_account_wise_record_list',
      source: 'entry_list_for_specific_account',
      medium: 'account_list_main',
      'account name': 'Mobile wallet',
      'account value': '0',
    },
    {
      eventName: 'view_edit_account_form',
      source: 'account_create_update',
      medium: 'entry_list_for_specific_account',
      'account name': 'Mobile wallet',
      'account type': 'cash',
    },
    { ...chosen, 'selected menu': 'Chart of account' },
    { eventName: 'view_category_list', source: 'account_list_main', medium: landing },
    { eventName: 'view_new_category_form', source: 'add_update_account', medium: 'accounting_child_list' },
    { eventName: 'view_category_list', source: 'screen_account_expense_report', medium: landing },
    {
      eventName: 'view_category_wise_record_list',
      source: 'entry_list_for_category',
      medium: 'screen_account_expense_report',
      'category id': 'pos_sales',
      'category name': 'Counter sales',
    },
    { eventName: 'view_record_details', source: 'entry_list_details', type: 'আয়' },
    { eventName: 'view_record_list', source: 'entry_list_main', medium: landing },
    { eventName: 'select_new_record_specific', source: 'entry_list_main', type: 'expense' },
    { eventName: 'select_new_record', source: landing, medium: landing, type: 'Expense' },
    { eventName: 'view_new_record_form', ...expense, medium: landing },
    {
      eventName: 'view_account_list',
      source: 'account_list',
      medium: 'expense_entry_main',
      'total accounts': '3',
    },
    { eventName: 'leave_form_confirmation', ...expense, medium: 'account_list' },
    { eventName: 'leave_form', ...expense, medium: 'account_list', type: 'expense' },
  ])
})
