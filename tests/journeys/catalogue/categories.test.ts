/*
 * Drives the category and collection tabs of one module through Playwright, with a test backend
 * that records requests and can be given prepared replies. Each test fills in forms, confirms the
 * dialog that follows, and then checks both sides: what the list shows and, for a new entry, what
 * the form sent. The steps of a test build on each other, since later ones open, rename or count
 * what earlier ones left behind. Locators are looked up anew at each use, so they can be created
 * before their page exists.
 */
import type { FrameLocator, Locator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import {
  type BackendControl,
  button,
  expect,
  expectToast,
  leaveForm,
  onTopPage,
  pressBack,
  setOnline,
  test,
} from '../sandbox'

/** Returns the rows in the visible tab. */
const groups = (module: FrameLocator) => module.locator('.tab-pages-page:not([inert]) .group-list-row')
/** Finds a page by its title, since the page below stays visible for a moment. */
const pageOf = (module: FrameLocator, title: string) => module.getByRole('main', { name: title, exact: true })
/**
 * A page has to show exactly one text field for this, since Playwright refuses to fill a locator
 * that matches several.
 */
const name = (page: Locator) => page.getByRole('textbox')
const members = (page: Locator) => page.getByRole('listitem')
const press = (page: Locator, label: string) => page.getByRole('button', { name: label, exact: true }).click()
const confirm = (module: FrameLocator) => press(module.getByRole('dialog'), 'ঠিক আছে')

/**
 * The label of the button changes once the form has taken the picture. Without this wait, the next
 * step could save the form before the picture is in it.
 */
async function addPicture(page: Locator) {
  await press(page, Labels.picture)
  await expect(page.getByRole('button', { name: Labels.changePicture })).toBeVisible()
}

/** Returns the fields of the last form that was sent to a path, and the names of its file fields. */
async function sent(backend: BackendControl, path: string) {
  // Reads of the same path are left out, so a list that loads again after saving can't be mistaken
  // for the form.
  const forms = (await backend.requests(path)).filter(({ method }) => method === 'POST')
  // If nothing was posted to the path, this throws and the test stops here.
  const { fields, files } = forms.at(-1)!
  return [fields, files.map(file => file.name)]
}

test('a category is added with sub-categories, extended and renamed, and opens its products', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_pos_category_list')
  const added = pageOf(module, 'নতুন ক্যাটাগরি')
  const addedBelow = pageOf(module, 'নতুন সাব ক্যাটাগরি')
  const details = pageOf(module, 'ক্যাটেগরির বিস্তারিত')
  const detailsBelow = pageOf(module, 'সাব ক্যাটাগরি বিস্তারিত')

  await expect(module.getByText('মোট: ৬')).toBeVisible()
  await button(module, 'নতুন ক্যাটাগরি').click()
  await press(added, 'সেভ করুন')
  await expectToast(module, 'Provide Category Name!')
  await name(added).fill('জুতা')
  await addPicture(added)
  await press(added, 'নতুন সাব ক্যাটাগরি যোগ করুন')
  await name(addedBelow).fill('স্যান্ডেল')
  await press(addedBelow, 'সেভ করুন')
  await press(added, 'নতুন সাব ক্যাটাগরি যোগ করুন')
  await name(addedBelow).fill('কেডস')
  await addPicture(addedBelow)
  await press(addedBelow, 'সেভ করুন')
  await expect(members(added)).toHaveText(['স্যান্ডেল', 'কেডস'])
  await press(added, 'সেভ করুন')
  await confirm(module)
  // The text of the row is compared as a whole. Name and count stand in separate elements, so no
  // space comes between them.
  await expect(groups(module).first()).toHaveText('জুতামোট পণ্য: ০ টি')
  // The index ties a picture to its sub-category. Only কেডস got one, so there is a thumb for index
  // 1 and none for index 0.
  expect(await sent(backend, 'pos/v1/categories')).toEqual([
    [
      ['category_name', 'জুতা'],
      ['sub_category[0][name]', 'স্যান্ডেল'],
      ['sub_category[1][name]', 'কেডস'],
    ],
    ['category_thumb', 'sub_category[1][thumb]'],
  ])

  // New and changed sub-categories are last in the list, also after the page is opened again.
  await groups(module).first().click()
  await press(details, 'নতুন সাব ক্যাটাগরি যোগ করুন')
  await name(addedBelow).fill('মোজা')
  await press(addedBelow, 'সেভ করুন')
  await confirm(module)
  // The renamed entry moves from the front to the end: স্যান্ডেল, কেডস, মোজা becomes কেডস, মোজা,
  // চপ্পল.
  await press(details, 'স্যান্ডেল')
  await name(detailsBelow).fill('চপ্পল')
  await press(detailsBelow, 'আপডেট করুন')
  await confirm(module)
  await expect(members(details)).toHaveText(['কেডস', 'মোজা', 'চপ্পল'])
  await pressBack(page)
  // The closing page has the same title as the one opened next, so it must be gone before that
  // title is used to find a page again.
  await expect(details).toHaveCount(0)
  await groups(module).first().click()
  await expect(members(details)).toHaveText(['কেডস', 'মোজা', 'চপ্পল'])

  // The cross of the dialog leads back to the form. Its button leads to the list, which shows the new name.
  await name(details).fill('জুতা ও মোজা')
  await press(details, 'আপডেট করুন')
  await press(module.getByRole('dialog'), Labels.close)
  await expect(name(details)).toHaveValue('জুতা ও মোজা')
  await press(details, 'আপডেট করুন')
  await confirm(module)
  await expect(groups(module).first()).toContainText('জুতা ও মোজা')

  await groups(module).filter({ hasText: 'কসমেটিক্স' }).click()
  await press(details, 'মোট: ২ টি পণ্য')
  const products = onTopPage(module, '.product-row')
  await expect(products).toHaveCount(2)

  // A deleted product is also removed from its category, whether it was opened from there or from the list.
  const cosmetics = groups(module).filter({ hasText: 'কসমেটিক্স' })
  // The product page is found by its title, so this works for a row in the category's products and
  // for one in the product tab. Waiting until that page is gone keeps the next step from acting on
  // it.
  const deleteProduct = async (row: Locator) => {
    await row.click()
    const product = pageOf(module, 'পণ্যের বিস্তারিত')
    await press(product, Labels.menu)
    await button(module, 'ডিলিট করুন').click()
    await button(module, 'জি, আমি নিশ্চিত').click()
    await expect(product).toHaveCount(0)
  }
  await deleteProduct(products.first())
  await expect(products).toHaveCount(1)
  await pressBack(page)
  await expect(details.getByRole('button', { name: 'মোট: ১ টি পণ্য' })).toBeVisible()
  // Saving a sub-category after the deletion must not bring back the old count. The list below
  // still has to show 1 product, not 2.
  await press(details, 'নতুন সাব ক্যাটাগরি যোগ করুন')
  await name(addedBelow).fill('মোজা')
  await press(addedBelow, 'সেভ করুন')
  await confirm(module)
  await pressBack(page)
  await expect(details).toHaveCount(0)
  await cosmetics.click()
  await expect(members(details).last()).toHaveText('মোজা')
  await pressBack(page)
  await expect(details).toHaveCount(0)
  await expect(cosmetics).toContainText('মোট পণ্য: ১ টি')
  await module.getByRole('tab', { name: 'পণ্য' }).click()
  // The locator now finds the rows of the product tab. Deleting the second product there takes the
  // category from 1 to 0.
  await deleteProduct(products.filter({ hasText: 'গোসলের সাবান' }))
  await module.getByRole('tab', { name: 'ক্যাটাগরি' }).click()
  await expect(cosmetics).toContainText('মোট পণ্য: ০ টি')

  // Categories that all shops share can't be changed.
  await groups(module).last().click()
  await press(details, 'আপডেট করুন')
  await expectToast(module, 'Published for zavik')
})

test('a collection is added and changed, and shows its number of products', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_pos_category_list')
  const added = pageOf(module, 'নতুন কালেকশন')
  const details = pageOf(module, 'কালেকশনের বিস্তারিত')
  const choice = pageOf(module, 'পণ্য যোগ')

  // The categories have to be loaded before the network goes, so that the failure shown next is
  // that of the collections.
  await expect(module.getByText('মোট: ৬')).toBeVisible()
  await setOnline(page, false)
  await module.getByRole('tab', { name: 'কালেকশন' }).click()
  await expect(button(module, 'আবার চেষ্টা করুন')).toBeVisible()
  await setOnline(page, true)
  // The collections load by themselves when the network returns, as the retry button is never
  // tapped.
  await expect(module.getByText('মোট: ৩')).toBeVisible()

  await button(module, 'নতুন কালেকশন').click()
  await press(added, 'সেভ করুন')
  await expectToast(module, 'কালেকশনের নাম দিতে হবে! ')
  await name(added).fill('বৈশাখ')
  await addPicture(added)
  await press(added, 'সেভ করুন')
  await confirm(module)
  await expect(groups(module)).toHaveCount(4)
  await expect(groups(module).first()).toHaveText('বৈশাখমোট পণ্য: ০ টি')
  // A collection without products sends an empty JSON list as text. The field isn't left out.
  expect(await sent(backend, 'pos/v1/collections')).toEqual([
    [
      ['name', 'বৈশাখ'],
      ['is_published', '1'],
      ['products', '[]'],
    ],
    ['thumb'],
  ])

  // The chosen products replace the old ones. Going back without saving, or a refusal, changes nothing.
  await groups(module).filter({ hasText: 'ঈদের পোশাক' }).click()
  await expect(members(details)).toHaveText(['শিশুদের ফ্রক', 'জামদানি শাড়ি', 'সুতি পাঞ্জাবি'])
  await press(details, 'পণ্য ম্যানেজ করুন')
  await expect(choice.getByRole('img', { name: Labels.selected })).toHaveCount(3)
  // One tap adds মিনিকেট চাল and the other takes out সুতি পাঞ্জাবি, so the collection still has
  // three products.
  await choice.locator('.product-row').first().click()
  await choice.locator('.product-row').nth(1).click()
  await press(choice, 'আপডেট করুন')
  await expect(members(details)).toHaveText(['মিনিকেট চাল', 'জামদানি শাড়ি', 'শিশুদের ফ্রক'])
  await press(details, 'পণ্য ম্যানেজ করুন')
  await choice.locator('.product-row').first().click()
  await leaveForm(page)
  await expect(choice).toHaveCount(0)
  // The refusal is set up before the tap that receives it. It is used up by that tap, so the
  // second update below succeeds.
  await backend.answer({ method: 'PUT', path: 'pos/v1/collections/*', body: { code: 422, message: 'No!' } })
  await press(details, 'আপডেট করুন')
  await expectToast(module, 'No!')
  await expect(members(details)).toHaveCount(3)
  await name(details).fill('উৎসব')
  await press(details, 'আপডেট করুন')
  await confirm(module)
  await expect(groups(module).filter({ hasText: 'উৎসব' })).toContainText('মোট পণ্য: ৩ টি')
})
