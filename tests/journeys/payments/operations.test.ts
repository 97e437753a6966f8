import { inflateSync } from 'node:zlib'
import type { FrameLocator, Page } from '@playwright/test'
import { PDFDocument, PDFName, PDFNumber, PDFRawStream } from 'pdf-lib'
import { Labels } from '../../../src/common/ui/labels'
import {
  expect,
  expectToast,
  hostAnswers,
  lastMessage,
  onTopPage,
  pressBack,
  replyDelay,
  tap,
  test,
} from '../sandbox'

/** Sells goods for 105 taka to Rahima, and opens a bank's QR code for the payment. */
async function sellByCode(phone: FrameLocator) {
  for (const key of '100') await tap(phone, key)
  await phone.getByRole('button', { name: 'মোট ৳' }).click()
  await phone.getByRole('button', { name: 'আপনার QR কোড সেট করুন' }).click()
  await tap(phone, 'শাপলা ব্যাংক')
  await phone.getByRole('button', { name: 'রহিমা বেগম' }).click()
}

/**
 * Returns the first line of each object in a saved PDF, read at the place that the file's table names. pdf-lib
 * doesn't use that table, but apps for PDFs do.
 */
function objectsByTable(pdf: Buffer): string[] {
  const text = pdf.toString('latin1')
  const table = text.slice(Number(/startxref\n(\d+)/.exec(text)![1]))
  const places = [...table.matchAll(/^(\d+) 00000 n/gm)].map(([, place]) => Number(place))
  return places.map(place => text.slice(place, text.indexOf('\n', place)))
}

/** Returns the QR code in a saved PDF, as the SVG path with which the page draws its black squares. */
async function squaresIn(pdf: PDFDocument, phone: FrameLocator): Promise<string> {
  const symbol = phone.getByRole('img', { name: Labels.qrCode })
  const [first, , size] = (await symbol.getAttribute('viewBox'))!.split(' ').map(Number) as [
    number,
    number,
    number,
  ]
  const content = (await phone.locator('.payment-code-view').boundingBox())!
  const { x, y, width } = (await symbol.boundingBox())!
  const picture = pdf.context
    .enumerateIndirectObjects()
    .map(([, object]) => object)
    .find(
      object => object instanceof PDFRawStream && object.dict.has(PDFName.of('ColorSpace')),
    ) as PDFRawStream
  const pixelsWide = picture.dict.lookup(PDFName.of('Width'), PDFNumber).asNumber()
  const colours = inflateSync(picture.contents)
  const redAt = (left: number, top: number) => {
    const scale = pixelsWide / content.width
    return colours[3 * (Math.floor(top * scale) * pixelsWide + Math.floor(left * scale))]!
  }
  return Array.from({ length: size * size }, (_, index) => {
    const [column, row] = [index % size, Math.floor(index / size)]
    const middle = (square: number) => ((square + 0.5) * width) / size
    const isBlack = redAt(x - content.x + middle(column), y - content.y + middle(row)) < 128
    return isBlack ? `M${first + column} ${first + row}h1v1h-1z` : ''
  }).join('')
}

const downloads = (page: Page) => page.evaluate(() => window.host.devices.downloads.map(({ path }) => path))

test("a bank's QR code can be copied, saved and shared, and closing it ends the sale", async ({
  page,
  openModule,
}) => {
  const phone = await openModule('to_pos')
  await page.setViewportSize({ width: 360, height: 600 })
  await sellByCode(phone)
  // The customer can scan the code without scrolling, also on a small phone.
  await expect(phone.getByRole('img', { name: Labels.qrCode })).toBeInViewport({ ratio: 1 })
  await expect(phone.getByText('রহিমা স্টোর')).toBeVisible()
  await expect(phone.getByText('৳১০৫.০')).toBeInViewport({ ratio: 1 })
  await tap(phone, Labels.copy)
  await expectToast(phone, 'কপি হয়েছে')
  const { value: id } = await page.evaluate(() => window.host.devices.clipboard)
  await expect(phone.getByText(`QR কোড: ${id}`, { exact: true })).toBeVisible()

  await page.evaluate(() => {
    window.host.devices.storage.isPermitted = false
  })
  await tap(phone, 'ডাউনলোড')
  await expect.poll(() => page.evaluate(() => window.host.devices.storage.questions)).toBe(2)
  await expectToast(phone, 'পারমিশন দিতে হবে')
  await page.evaluate(() => {
    window.host.devices.storage.isPermitted = true
  })
  await tap(phone, 'ডাউনলোড')
  await expect.poll(() => downloads(page)).toEqual([expect.stringMatching(/^Download\/QR\d+\.pdf$/)])
  await expectToast(phone, 'সফলভাবে সেভ হয়েছে!')
  const content = await page.evaluate(() => window.host.devices.downloads[0]!.content)
  const file = Buffer.from(content.slice(content.indexOf(',') + 1), 'base64')
  expect(objectsByTable(file)).toEqual([1, 2, 3, 4, 5].map(number => `${number} 0 obj`))
  const pdf = await PDFDocument.load(file)
  expect(pdf.getPages().map(sheet => sheet.getSize())).toEqual([{ width: 595.28, height: 841.89 }])
  const drawing = phone.getByRole('img', { name: Labels.qrCode }).locator('path').last()
  await expect(drawing).toHaveAttribute('d', await squaresIn(pdf, phone))

  // Newer phones don't let the module write to the download folder.
  await page.evaluate(() => {
    window.host.devices.storage.isDownloadFolderOpen = false
  })
  await tap(phone, 'Share')
  const shared = () =>
    page.evaluate(() => window.host.devices.shareSheet.map(({ files }) => files?.[0]?.path))
  await expect.poll(shared).toEqual([expect.stringMatching(/documents\/QR\d+\.pdf$/)])

  await page.evaluate(() => {
    window.host.devices.storage.plugin.writeFile = () => {
      throw new Error('No space left on device')
    }
  })
  await tap(phone, 'Share')
  await expectToast(phone, 'কিছু একটা সমস্যা হয়েছে')

  await tap(phone, Labels.close)
  await expect(phone.getByRole('button', { name: 'মোট ৳০' })).toBeVisible()
})

test('the list of digital transactions loads more pages, and can be searched and opened', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('digital_transaction_list')
  await expect(phone.getByText('#40', { exact: true })).toBeVisible()
  const days = phone.getByRole('heading', { level: 2 })
  const list = phone.locator('.paged-list')
  await expect(async () => {
    await list.evaluate(element => element.scrollTo(0, element.scrollHeight))
    await expect(phone.getByText('#1', { exact: true })).toBeVisible({ timeout: 100 })
  }).toPass()
  // There are ten days. Two of them continue on the next page, and get a second heading there.
  await expect(days).toHaveCount(12)

  await tap(phone, Labels.search)
  const field = phone.getByRole('textbox', { name: 'সার্চ করুন (নাম/ফোন লিখুন)' })
  const path = 'v2/accounting/reports/online-transactions'
  await backend.answer({ path, delay: replyDelay })
  await field.fill('০১৭১১০০০৫০৭')
  await expect(onTopPage(phone, '.transaction-search-view-progress')).toBeVisible()
  await expect(onTopPage(phone, '.page-content')).toBeEmpty()
  await expect(phone.locator('mark').first()).toHaveText('01711000507')
  await field.fill('')
  await field.pressSequentially(' nus')
  await expect(phone.locator('mark')).toHaveText(Array(6).fill('Nus'))
  // A late reply to an earlier search is ignored.
  await backend.answer({ path, delay: replyDelay })
  await field.fill('karim')
  await expect.poll(async () => (await backend.requests(path)).at(-1)?.query).toEqual({ q: 'karim' })
  await field.fill('shirin')
  await expect(phone.locator('mark').first()).toHaveText('Shirin')
  await expect
    .poll(async () => (await backend.requests(path)).map(({ status }) => status))
    .not.toContain(undefined)
  await phone.locator('mark').first().click()
  await expect(phone.getByText('Payment Received')).toBeVisible()
  await tap(phone, Labels.call)
  await expect.poll(() => page.evaluate(() => window.host.devices.dialler)).toEqual(['tel:01711000507'])
  await pressBack(page)
  await expect(phone.locator('mark').first()).toHaveText('Shirin')
})

test('an activated gateway can be switched on only with credentials, and off again', async ({
  page,
  openModule,
  backend,
}) => {
  await page.goto('/')
  await hostAnswers(page, { get_payment_setting_status: '{"status":"active"}' })
  const phone = await openModule('to_payment_system')
  await phone.getByRole('button', { name: 'আমারপে নিষ্ক্রিয়' }).click()
  const service = phone.getByRole('switch', { name: 'পেমেন্ট সার্ভিস' })
  await service.click()
  await expectToast(phone, 'আগে আইডি ও পাসওয়ার্ড দিন।')
  await expect(service).not.toBeChecked()

  await tap(phone, 'আপডেট করুন')
  await phone.getByLabel('স্টোর আইডি').fill('rahima')
  await phone.getByLabel('পাসওয়ার্ড').fill('right')
  await tap(phone, 'টেস্ট এন্ড সেভ')
  await tap(phone, 'ঠিক আছে')
  await phone.getByRole('button', { name: 'আমারপে নিষ্ক্রিয়' }).click()
  await service.click()
  await expect(service).toBeChecked()

  await service.click()
  await tap(phone, 'না, করতে চাই না')
  await expect(service).toBeChecked()
  await service.click()
  await tap(phone, 'হ্যাঁ, বন্ধ করতে চাই')
  await expect(service).not.toBeChecked()
  const changes = await backend.requests('v1/partners/reseller-payment/update-status')
  expect(changes.map(({ fields }) => Object.fromEntries(fields))).toEqual(
    ['1', '1', '0'].map(status => ({ status, gateway_id: '3' })),
  )
  await pressBack(page)
  await expect(phone.getByRole('button', { name: 'আমারপে নিষ্ক্রিয়' })).toBeVisible()
})

test('leaving a page that a notification has opened leads to the home screen of the host', async ({
  page,
  openModule,
}) => {
  await page.goto('/')
  for (const [method, content] of [
    ['to_mtb_details', '000310004417'],
    ['to_account_transaction_details', 'Payment Received'],
    ['to_account_transaction_list', '#40'],
  ] as const) {
    const phone = await openModule(method)
    await expect(phone.getByText(content)).toBeVisible()
    await expect(phone.getByRole('dialog')).toHaveCount(0)
    await pressBack(page)
    await expect(page.locator('iframe')).toHaveCount(0)
    expect(await lastMessage(page)).toBe('home')
  }
  expect(await page.evaluate(() => window.host.closed)).toBe(3)
})
