/*
 * Fills in the product form as an owner would and checks the request it leads to. The tests cover
 * a plain product, one with options, the editing of a stored product, and a form whose replies are
 * still outstanding. Most steps first try something the form must refuse and then correct it, so
 * values typed earlier stay in use later. The last write is unpacked by one helper, because the
 * SKUs travel as JSON text inside a form field.
 */
import type { FrameLocator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import {
  type BackendControl,
  button,
  expect,
  expectToast,
  leaveForm,
  leaveModule,
  pressBack,
  productRow,
  replyDelay,
  test,
} from '../sandbox'

/**
 * Pages opened from the form can have a save button of their own. The last one in the document
 * belongs to the page on top.
 */
const save = (module: FrameLocator) => button(module, 'সেভ করুন').last()
/**
 * The label is matched as a part of the name, so a row is still found when its name also holds the
 * chosen value.
 */
const row = (module: FrameLocator, label: string) => module.getByRole('button', { name: label })

/** Returns the last saved form: its fields by name, the parsed SKUs, and the names of its file fields. */
async function lastWrite(backend: BackendControl) {
  // Searches all paths from the end, for a product that was added (POST) or changed (PUT). Without
  // such a request, the next line throws.
  const write = (await backend.requests()).findLast(({ method }) => method === 'POST' || method === 'PUT')!
  // The SKUs are split off and parsed on their own, so the rest can be compared as plain text
  // fields.
  const { product_details, ...fields } = Object.fromEntries(write.fields)
  return { fields, skus: JSON.parse(product_details!), files: write.files.map(({ name }) => name) }
}

async function enterBatch(module: FrameLocator, amount: string) {
  await module.getByLabel('নতুন স্টকের পরিমাণ').fill(amount)
  await button(module, 'পরবর্তী').click()
}

test('an owner publishes a new product with pictures, a discount and a batch', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_product_add')
  await save(module).click()
  await expect(module.getByText('পণ্যের নাম দেয়া বাকি আছে।')).toBeVisible()
  await module.getByLabel('পণ্যের নাম *').fill('লেবু চা')
  // Loading the categories doesn't choose one of them.
  const category = row(module, 'ক্যাটাগরি *')
  // Opening the choice and going back loads the list but must leave the product uncategorized.
  await category.click()
  await expect(button(module, 'মুদি')).toBeVisible()
  await pressBack(page)
  await expect(category).toContainText('Uncategorized')
  await category.click()
  await button(module, 'মুদি').click()
  await row(module, 'সাব ক্যাটাগরি').click()
  await button(module, 'নাস্তা ও পানীয়').click()
  await button(module, 'পণ্যের ছবি').click()

  // A discount is measured against the selling price, so it can't be entered before there is one.
  await row(module, 'ডিস্কাউন্ট').click()
  await expectToast(module, 'You must enter selling price')
  const price = module.getByLabel('বিক্রয় মূল্য *')
  await price.fill('100')
  await row(module, 'ডিস্কাউন্ট').click()
  await module.getByPlaceholder('নগদ ডিসকাউন্টের পরিমাণ লিখুন').fill('30')
  await button(module, 'প্রয়োগ করুন').click()
  // The discount is a fixed amount: 100 - 30 = 70.
  await expect(module.getByText('ডিস্কাউন্ট এর পরে বিক্রয়মূল্য  : ৳ 70.0')).toBeVisible()

  // A product needs stock to be published. Without a batch, the switch stays off.
  const publish = module.getByRole('switch', { name: 'অনলাইন স্টোরে পাবলিশ' })
  await publish.click()
  await button(module, 'স্টক ম্যানেজ করুন').click()
  // Going back without a batch must not count as consent to publish.
  await pressBack(page)
  await expect(publish).not.toBeChecked()
  await publish.click()
  await button(module, 'স্টক ম্যানেজ করুন').click()
  await enterBatch(module, '5')
  await expect(publish).toBeChecked()
  await expect(module.getByText('স্টক : 5.0')).toBeVisible()

  await button(module, 'পণ্যের আরও তথ্য').click()
  for (let pictures = 1; pictures <= 5; pictures++) {
    await button(module, Labels.addPicture).click()
    // Until this picture is read, another tap has no effect.
    await expect(button(module, Labels.remove)).toHaveCount(pictures)
  }
  await button(module, Labels.addPicture).click()
  await expectToast(module, 'You can add maximum 5 photos!')
  // Removing the first of five pictures leaves four. They are sent as images[0] to images[3],
  // numbered anew without a gap.
  await button(module, Labels.remove).first().click()
  await expect(button(module, Labels.remove)).toHaveCount(4)

  // The discount of 30 stays when the price changes, so a price of 20 is below it and is refused.
  // With 80 it is valid again.
  await price.fill('20')
  await save(module).click()
  await expectToast(module, 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না')
  await price.fill('80')
  await save(module).click()
  await button(module, 'ঠিক আছে').click()
  // The module closes itself once after the save is confirmed. The request is complete by then and
  // can be read.
  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)

  const { fields, skus, files } = await lastWrite(backend)
  // Comparing the keys as a list also checks their order and that no further text field is sent.
  expect(Object.keys(fields)).toEqual(['name', 'category_id', 'sub_category_id', 'vat_percentage', 'unit_id'])
  expect(files).toEqual(['app_thumb', 'images[0]', 'images[1]', 'images[2]', 'images[3]'])
  // The full price goes out with the discount beside it, not the reduced price of 50. Both
  // channels get the same values.
  const prices = { price: 80, discount: 30, is_percentage: 0 }
  // Additional properties are ignored in this comparison, but the lists must have the same length,
  // so there is exactly one SKU with one batch. A product without options has null as its
  // combination.
  expect(skus).toMatchObject([
    {
      combination: null,
      weight: '1',
      weight_unit: 'kg',
      channel_data: [
        { channel_id: '1', ...prices },
        { channel_id: '2', ...prices },
      ],
      batches: [{ id: null, serial_no: 1, stock: 5 }],
    },
  ])
  await openModule('to_stock_list')
  await expect(productRow(module, 'লেবু চা')).toContainText('Published')
  await leaveModule(page)
  await openModule('to_product_add')
  // A new form starts with the category chosen last time.
  await expect(category).toContainText('মুদি')
})

test('an owner adds a product with two options, changes one combination and deletes another', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_product_add')
  await module.getByLabel('পণ্যের নাম *').fill('ফতুয়া')
  await row(module, 'ক্যাটাগরি *').click()
  await button(module, 'পোশাক').click()
  await module.getByRole('switch', { name: 'পণ্যের ভেরিয়েসন' }).click()
  // Once the switch for options is on, the product can't be saved without them.
  await save(module).click()
  await expect(module.getByText('পণ্যের ভেরিয়েসন যোগ করা বাকি আছে।')).toBeVisible()

  await row(module, 'পণ্যের ভেরিয়েসন*').click()
  const option = module.getByRole('textbox', { name: 'ভেরিয়েশনের নাম' })
  // One letter is enough to get a suggestion, and tapping it completes the name.
  await option.fill('র')
  await button(module, 'রং').click()
  await button(module, Labels.add).click()
  await button(module, 'নতুন ভেরিয়েশন যোগ করুন').click()
  await option.fill('সাইজ')
  await button(module, Labels.add).click()
  await expect(module.getByText('2/4')).toBeVisible()

  const goOn = button(module, 'এগিয়ে যান').last()
  const price = module.getByLabel('বিক্রয় মূল্য *')
  // The colour is picked from the suggestions after typing, which is how its colour code gets into
  // the saved SKU. The size stays free text.
  const enter = async (colour: string, size: string, taka: string) => {
    await module.getByRole('textbox', { name: 'রং' }).fill(colour)
    await button(module, colour).click()
    await module.getByRole('textbox', { name: 'সাইজ' }).fill(size)
    await price.fill(taka)
    await goOn.click()
  }
  // The first tap leaves the page of options. The second tries to save a combination that is still
  // empty, which is refused with the name of the first option.
  await goOn.click()
  await goOn.click()
  await expectToast(module, 'রং লিখুন')
  await enter('লাল', 'M', '500')
  await button(module, 'নতুন ভেরিয়েশন কম্বিনেশন').click()
  await enter('নীল', 'L', '450')
  await button(module, 'নতুন ভেরিয়েশন কম্বিনেশন').click()
  await enter('কালো', 'XL', '480')

  // Leaving the form discards the typed price.
  const change = (combination: string) => button(module, `${Labels.edit} ${combination}`).click()
  await change('রং : লাল, সাইজ : M')
  await price.fill('5')
  await leaveForm(page)
  await expect(module.getByText('৳500.0')).toBeVisible()
  await change('রং : লাল, সাইজ : M')
  await price.fill('550')
  // Turning on stock management makes a batch compulsory, so the form can't be saved until one is
  // entered.
  await module.getByRole('switch', { name: 'স্টক ম্যানেজমেন্ট' }).click()
  await goOn.click()
  await expectToast(module, 'স্টক ম্যানেজ করুন')
  await row(module, 'স্টক *').click()
  await enterBatch(module, '3')
  await goOn.click()
  // The total adds up the combinations. Only the red one has stock, so it is 3.
  await expect(module.getByText('সর্বমোট স্টক : 3.0')).toBeVisible()
  await change('রং : কালো, সাইজ : XL')
  await button(module, Labels.erase).click()
  await button(module, 'জি, আমি নিশ্চিত').click()
  await save(module).click()
  await button(module, 'ঠিক আছে').click()

  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)
  const { skus } = await lastWrite(backend)
  const value = (option_name: string, option_value_name: string) => ({ option_name, option_value_name })
  // Three combinations were entered and the black one was erased, so two are sent, in the order
  // they were entered. The discarded price of 5 must not appear.
  expect(skus).toMatchObject([
    {
      combination: [
        { ...value('রং', 'লাল'), option_value_details: { code: '#D32F2F', type: 'color' } },
        value('সাইজ', 'M'),
      ],
      batches: [{ serial_no: 1, stock: 3 }],
      channel_data: [{ channel_id: '1', price: 550 }],
    },
    { combination: [value('রং', 'নীল'), value('সাইজ', 'L')], channel_data: [{ price: 450 }], weight: 1 },
  ])
  // The form for a combination was opened several times, yet the units are requested once.
  expect(await backend.requests('pos/v1/weight-units')).toHaveLength(1)
})

test('an owner edits a stored product, and a failed save keeps all changes in the form', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_stock_list')
  await productRow(module, 'চানাচুর').click()
  // Until the product has loaded, the menu can only delete it.
  await expect(module.locator('.product-details-price')).toBeVisible()
  // The list below has a menu button too, so the search is limited to the page of the product.
  await module.getByRole('main', { name: 'পণ্যের বিস্তারিত' }).getByRole('button', { name: Labels.menu }).click()
  await button(module, 'এডিট করুন').click()
  const price = module.getByLabel('বিক্রয় মূল্য *')
  await expect(price).toHaveValue('50')
  await expect(module.getByText('৳5 (বিক্রয় মূল্য ৳45)')).toBeVisible()
  await price.fill('60')
  // The discount of 5 is kept and the result follows the price: 50 - 5 = 45 becomes 60 - 5 = 55.
  await expect(module.getByText('৳5 (বিক্রয় মূল্য ৳55)')).toBeVisible()

  // Opening and saving the description removes only code that a browser could run.
  const description = row(module, 'পণ্যের বর্ণনা')
  const text = module.getByRole('textbox', { name: 'পণ্যের বর্ণনা' })
  await description.click()
  await expect(text).toContainText('Crisp')
  // This button belongs to the page of the description. The product itself isn't sent yet.
  await save(module).click()
  await button(module, 'পণ্যের আরও তথ্য').click()
  // One stored picture goes and a new one comes, so there are two again. Only the new one is
  // uploaded later, and the other is named in deleted_images.
  await button(module, Labels.remove).first().click()
  await button(module, Labels.addPicture).click()
  await expect(button(module, Labels.remove)).toHaveCount(2)

  // Until the reply comes, the back key and a second tap have no effect.
  await backend.answer({ method: 'PUT', path: 'pos/v1/products/*', status: 500, delay: replyDelay })
  // The reply is delayed, so the second tap and the back key both arrive while the first save is
  // under way. No dialog may open, and the form must survive the failure.
  await save(module).dblclick()
  await pressBack(page)
  await expect(module.getByRole('dialog')).toHaveCount(0)
  await expectToast(module, 'An Error Has Occurred!')
  await expect(price).toHaveValue('60')
  await description.click()
  await text.getByText('Crisp').click()
  await page.keyboard.press('Home')
  await page.keyboard.type('Very ')
  // The first tap saves the description and returns to the form, the second saves the product.
  await save(module).click()
  await save(module).click()
  await button(module, 'ঠিক আছে').click()
  await expect(module.locator('.product-details-price')).toHaveText('৳ 60')

  const writes = (await backend.requests()).filter(({ method }) => method === 'PUT')
  const sent = writes.map(({ fields }) => Object.fromEntries(fields).description!)
  // Exactly two writes are expected, the failed one and the repeated one. A third would mean that
  // the double tap sent the form twice.
  expect(sent).toEqual([expect.stringContaining('<font color="#d32f2f"'), expect.stringContaining('Very ')])
  expect(sent.join()).not.toContain('onerror')
  const { fields, skus, files } = await lastWrite(backend)
  expect(files).toEqual(['images[0]'])
  expect(JSON.parse(fields.deleted_images!)).toEqual([expect.any(Number)])
  expect(skus).toMatchObject([
    { weight: '400', weight_unit: 'gm', batches: [{ id: expect.any(Number), serial_no: 1, stock: 120 }] },
  ])
  // Formatting of many kinds has to come through the editor unchanged: headings, links, tables,
  // pictures, colours, sizes and alignment.
  for (const cached of [
    '<h2>',
    'href="https://shop.example/snacks"',
    '<table class="table-bordered"',
    'alt="Plate"',
    'color: rgb(211, 47, 47)',
    'font-size: x-large',
    'text-align: center',
  ]) {
    expect(fields.description).toContain(cached)
  }
})

test('the product form can be used before any reply comes, and asks before it closes', async ({
  page,
  backend,
  openModule,
}) => {
  // Each of these replies takes a minute, so what the form shows here, such as the unit kg, can't
  // come from the backend.
  await backend.answer({ path: 'pos/v1/*', delay: 60_000, times: 9 })
  const module = await openModule('to_product_add')
  await expect(module.getByLabel('ওজনের একক*')).toHaveValue('kg')
  const name = module.getByLabel('পণ্যের নাম *')
  await name.fill('চা')
  // The back key and the back button of the page must both ask first. Refusing keeps the typed
  // name, and agreeing closes the module.
  await pressBack(page)
  await button(module, 'না, আমি নিশ্চিত নই').click()
  await expect(name).toHaveValue('চা')
  await button(module, Labels.back).click()
  await button(module, 'জি, আমি নিশ্চিত').click()
  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)
  const events = await page.evaluate(() =>
    window.host.log
      .filter(({ method }) => method === 'go_to_clevertap_event')
      .map(({ argument }) => JSON.parse(String(argument))),
  )
  const told = { source: 'product_add', medium: 'home_page' }
  // The question was asked twice, so its event is there twice. The event for leaving follows only
  // the second, which was agreed to.
  expect(events).toMatchObject([
    { event: 'view_new_product_form', ...told },
    { event: 'leave_form_confirmation', ...told },
    { event: 'leave_form_confirmation', ...told },
    { event: 'leave_form', ...told },
  ])
})
