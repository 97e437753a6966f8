/*
 * Walks through the same module as a shopkeeper would: a category with sub-categories in the first
 * test, a collection in the second. The locators search the whole module instead of one page, so
 * they depend on which page is on top when they are used. Every form is checked in what it shows
 * and, when something is added, in what it sent. The steps rely on the entries made before them
 * and can't be reordered.
 */
import type { FrameLocator } from '@playwright/test'
import { type BackendControl, button, expect, goOnline, pressBack, saying, test } from './sandbox'

/** Those of the tab on show. */
const groups = (module: FrameLocator) => module.locator('.tab-pages-page:not([inert]) .group-list-row')
const members = (module: FrameLocator) => module.getByRole('listitem')
const confirm = (module: FrameLocator) => button(module, 'ঠিক আছে').click()

/** What the newest form sent to a path held: its texts, and the names of its files. */
async function sent(backend: BackendControl, path: string) {
  // Only posts count, so a later read of the same path isn't taken for the form.
  const forms = (await backend.requests(path)).filter(({ method }) => method === 'POST')
  const { fields, files } = forms.at(-1)!
  return [fields, files.map(({ name }) => name)]
}

test('a category is added with its sub-categories, extended, renamed, and leads to its products', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_pos_category_list')
  await expect(module.getByText('মোট: ৬')).toBeVisible()
  await button(module, 'নতুন ক্যাটাগরি').click()
  await button(module, 'সেভ করুন').click()
  await saying(module, 'Provide Category Name!')
  // This works while just one text field can be reached. With two, Playwright would refuse to
  // fill.
  await module.getByRole('textbox').fill('জুতা')
  await button(module, 'Picture').click()
  for (const name of ['স্যান্ডেল', 'কেডস']) {
    await button(module, 'নতুন সাব ক্যাটাগরি যোগ করুন').click()
    await module.getByRole('textbox').fill(name)
    if (name === 'কেডস') await button(module, 'Picture').click()
    // While the form of a sub-category is open, the picture button of the category isn't found,
    // hence 0 for the first name. For the second, the wait for 1 makes sure that the picture is in
    // the form before it is saved.
    await expect(button(module, 'Change picture')).toHaveCount(name === 'কেডস' ? 1 : 0)
    await button(module, 'সেভ করুন').click()
  }
  await expect(members(module)).toHaveText(['স্যান্ডেল', 'কেডস'])
  await button(module, 'সেভ করুন').click()
  await confirm(module)
  await expect(groups(module).first()).toHaveText('জুতামোট পণ্য: ০ টি')
  // The second sub-category alone has a picture, and its index 1 shows in the name of the file
  // field.
  expect(await sent(backend, 'pos/v1/categories')).toEqual([
    [
      ['category_name', 'জুতা'],
      ['sub_category[0][name]', 'স্যান্ডেল'],
      ['sub_category[1][name]', 'কেডস'],
    ],
    ['category_thumb', 'sub_category[1][thumb]'],
  ])

  // Another sub-category, and a changed one: both stand at the end, also when the page is opened again.
  await groups(module).first().click()
  await button(module, 'নতুন সাব ক্যাটাগরি যোগ করুন').click()
  await module.getByRole('textbox').fill('মোজা')
  await button(module, 'সেভ করুন').click()
  await confirm(module)
  // The first entry is স্যান্ডেল. Once it has its new name, it is the last of the three.
  await members(module).first().getByRole('button').click()
  await module.getByRole('textbox').fill('চপ্পল')
  await button(module, 'আপডেট করুন').click()
  await confirm(module)
  await expect(members(module)).toHaveText(['কেডস', 'মোজা', 'চপ্পল'])
  await pressBack(page)
  await groups(module).first().click()
  await expect(members(module)).toHaveText(['কেডস', 'মোজা', 'চপ্পল'])

  // The cross leads back to the form, the button to the list, which then shows the new name.
  await module.getByRole('textbox').fill('জুতা ও মোজা')
  await button(module, 'আপডেট করুন').click()
  await module.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  // The text field still holds the new name, so the form can be sent again without typing.
  await expect(module.getByRole('textbox')).toHaveValue('জুতা ও মোজা')
  await button(module, 'আপডেট করুন').click()
  await confirm(module)
  await expect(groups(module).first()).toContainText('জুতা ও মোজা')

  await groups(module).filter({ hasText: 'কসমেটিক্স' }).click()
  await button(module, 'মোট: ২ টি পণ্য').click()
  await expect(module.locator('.product-row')).toHaveCount(2)
  // The first step back leaves the products and the second leaves the category, so the list is on
  // top again.
  await pressBack(page)
  await pressBack(page)

  // What belongs to all shops can't be changed.
  await groups(module).last().click()
  await button(module, 'আপডেট করুন').click()
  await saying(module, 'Published for zavik')
})

test('a collection is made, changed and counted', async ({ page, backend, openModule }) => {
  const module = await openModule('to_pos_category_list')
  // Waiting for the categories makes sure that going offline affects the collections alone.
  await expect(module.getByText('মোট: ৬')).toBeVisible()
  await goOnline(page, false)
  await module.getByRole('tab', { name: 'কালেকশন' }).click()
  await expect(button(module, 'আবার চেষ্টা করুন')).toBeVisible()
  await goOnline(page, true)
  // Nobody taps the retry button: the return of the network is enough to load the three
  // collections.
  await expect(module.getByText('মোট: ৩')).toBeVisible()

  await button(module, 'নতুন কালেকশন').click()
  await button(module, 'সেভ করুন').click()
  await saying(module, 'কালেকশনের নাম দিতে হবে! ')
  await module.getByRole('textbox').fill('বৈশাখ')
  await button(module, 'Picture').click()
  await button(module, 'সেভ করুন').click()
  await confirm(module)
  // The new collection joins the three loaded ones and stands first.
  await expect(groups(module)).toHaveCount(4)
  await expect(groups(module).first()).toHaveText('বৈশাখমোট পণ্য: ০ টি')
  // Without a choice of products, the field is sent as an empty JSON list.
  expect(await sent(backend, 'pos/v1/collections')).toEqual([
    [
      ['name', 'বৈশাখ'],
      ['is_published', '1'],
      ['products', '[]'],
    ],
    ['thumb'],
  ])

  // What was chosen replaces all products; going back from the choice changes nothing, and a refusal neither.
  await groups(module).filter({ hasText: 'ঈদের পোশাক' }).click()
  await expect(members(module)).toHaveText(['শিশুদের ফ্রক', 'জামদানি শাড়ি', 'সুতি পাঞ্জাবি'])
  await button(module, 'পণ্য ম্যানেজ করুন').click()
  await expect(module.getByRole('img', { name: 'Selected' })).toHaveCount(3)
  // The first tap and the second change one product each: মিনিকেট চাল comes in and সুতি পাঞ্জাবি
  // goes out, which leaves three.
  await module.locator('.product-row').first().click()
  await module.locator('.product-row').nth(1).click()
  await button(module, 'আপডেট করুন').click()
  await expect(members(module)).toHaveText(['মিনিকেট চাল', 'জামদানি শাড়ি', 'শিশুদের ফ্রক'])
  await button(module, 'পণ্য ম্যানেজ করুন').click()
  await module.locator('.product-row').first().click()
  // This tap in the choice is dropped, so the count below is still three.
  await pressBack(page)
  // The refusal has to be in place before the update is tapped. It answers that one request, and
  // the next update goes through.
  await backend.answer({ method: 'PUT', path: 'pos/v1/collections/*', body: { code: 422, message: 'No!' } })
  await button(module, 'আপডেট করুন').click()
  await saying(module, 'No!')
  await expect(members(module)).toHaveCount(3)
  // The form is still open after the refusal, so the name can be changed and sent from the same
  // page.
  await module.getByRole('textbox').fill('উৎসব')
  await button(module, 'আপডেট করুন').click()
  await confirm(module)
  await expect(groups(module).filter({ hasText: 'উৎসব' })).toContainText('মোট পণ্য: ৩ টি')
})
