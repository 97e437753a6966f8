import type { FrameLocator } from '@playwright/test'
import { type BackendControl, button, expect, pressBack, productRow, saying, test } from './sandbox'

const save = (module: FrameLocator) => button(module, 'সেভ করুন').last()
const row = (module: FrameLocator, label: string) => module.getByRole('button', { name: label })

/** The write that reached the back-end last: its fields by name, the SKUs as JSON, and its files. */
async function lastWrite(backend: BackendControl) {
  const write = (await backend.requests()).findLast(({ method }) => method === 'POST' || method === 'PUT')!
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
  await row(module, 'ক্যাটাগরি *').click()
  await button(module, 'মুদি').click()
  await row(module, 'সাব ক্যাটাগরি').click()
  await button(module, 'নাস্তা ও পানীয়').click()
  await button(module, 'পণ্যের ছবি').click()

  await row(module, 'ডিস্কাউন্ট').click()
  await saying(module, 'You must enter selling price')
  const price = module.getByLabel('বিক্রয় মূল্য *')
  await price.fill('100')
  await row(module, 'ডিস্কাউন্ট').click()
  await module.getByPlaceholder('নগদ ডিসকাউন্টের পরিমাণ লিখুন').fill('30')
  await button(module, 'প্রয়োগ করুন').click()
  await expect(module.getByText('ডিস্কাউন্ট এর পরে বিক্রয়মূল্য  : ৳ 70.0')).toBeVisible()

  // Publishing needs stock, and ends with it.
  const publish = module.getByRole('switch', { name: 'অনলাইন স্টোরে পাবলিশ' })
  await publish.click()
  await button(module, 'স্টক ম্যানেজ করুন').click()
  await pressBack(page)
  await expect(publish).not.toBeChecked()
  await publish.click()
  await button(module, 'স্টক ম্যানেজ করুন').click()
  await enterBatch(module, '5')
  await expect(publish).toBeChecked()
  await expect(module.getByText('স্টক : 5.0')).toBeVisible()

  await button(module, 'পণ্যের আরও তথ্য').click()
  for (let picture = 0; picture < 6; picture++) await button(module, 'Add picture').click()
  await saying(module, 'You can add maximum 5 photos!')
  await button(module, 'Remove').first().click()
  await expect(button(module, 'Remove')).toHaveCount(4)

  await price.fill('20')
  await save(module).click()
  await saying(module, 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না')
  await price.fill('80')
  await save(module).click()
  await button(module, 'ঠিক আছে').click()
  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)

  const { fields, skus, files } = await lastWrite(backend)
  expect(Object.keys(fields)).toEqual(['name', 'category_id', 'sub_category_id', 'vat_percentage', 'unit_id'])
  expect(files).toEqual(['app_thumb', 'images[0]', 'images[1]', 'images[2]', 'images[3]'])
  const prices = { price: 80, discount: 30, is_percentage: 0 }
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
})
