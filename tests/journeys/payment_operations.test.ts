import type { FrameLocator, Page } from '@playwright/test'
import { PDFDocument } from 'pdf-lib'
import { expect, pressBack, saying, test } from './sandbox'

const tap = (phone: FrameLocator, name: string) => phone.getByRole('button', { name, exact: true }).click()

/** A sale of 105 taka to Rahima, who pays by a bank's code. */
async function sellByCode(phone: FrameLocator) {
  for (const key of '100') await tap(phone, key)
  await phone.getByRole('button', { name: 'মোট ৳' }).click()
  await phone.getByRole('button', { name: 'আপনার QR কোড সেট করুন' }).click()
  await tap(phone, 'শাপলা ব্যাংক')
  await phone.getByRole('button', { name: 'রহিমা বেগম' }).click()
}

const downloads = (page: Page) => page.evaluate(() => window.host.devices.downloads.map(({ path }) => path))

test("a bank's code is copied, saved and shared, and ends the sale", async ({ page, openModule }) => {
  const phone = await openModule('to_pos')
  await sellByCode(phone)
  await expect(phone.getByRole('img', { name: 'qr code' })).toBeVisible()
  await expect(phone.getByText('রহিমা স্টোর')).toBeVisible()
  await expect(phone.getByText('৳১০৫.০')).toBeVisible()
  await tap(phone, 'Copy')
  await saying(phone, 'কপি হয়েছে')
  const { value: id } = await page.evaluate(() => window.host.devices.clipboard)
  await expect(phone.getByText(`QR কোড: ${id}`, { exact: true })).toBeVisible()

  await page.evaluate(() => {
    window.host.devices.storage.isPermitted = false
  })
  await tap(phone, 'ডাউনলোড')
  await expect.poll(() => page.evaluate(() => window.host.devices.storage.questions)).toBe(2)
  await page.evaluate(() => {
    window.host.devices.storage.isPermitted = true
  })
  await tap(phone, 'ডাউনলোড')
  await expect.poll(() => downloads(page)).toEqual([expect.stringMatching(/^Download\/QR\d+\.pdf$/)])
  const pdf = await PDFDocument.load(await page.evaluate(() => window.host.devices.downloads[0]!.content))
  expect(pdf.getPages().map(sheet => sheet.getSize())).toEqual([{ width: 595.28, height: 841.89 }])

  // Newer phones keep the module out of the download folder.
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
  await expect(phone.locator('.toast-host-message.error')).toHaveText('কিছু একটা সমস্যা হয়েছে')

  await tap(phone, 'Close')
  await expect(phone.getByRole('button', { name: 'মোট ৳০' })).toBeVisible()
})

test('digital transactions are read on, searched and opened', async ({ page, openModule, backend }) => {
  const phone = await openModule('digital_transaction_list')
  await expect(phone.getByText('#40', { exact: true })).toBeVisible()
  const days = phone.getByRole('heading', { level: 2 })
  const list = phone.locator('.paged-list')
  await expect(async () => {
    await list.evaluate(element => element.scrollTo(0, element.scrollHeight))
    await expect(phone.getByText('#1', { exact: true })).toBeVisible({ timeout: 100 })
  }).toPass()
  // Ten, two of which go on behind the end of a page.
  await expect(days).toHaveCount(12)

  await tap(phone, 'Search')
  const field = phone.getByRole('textbox', { name: 'সার্চ করুন (নাম/ফোন লিখুন)' })
  const path = 'v2/accounting/reports/online-transactions'
  await field.pressSequentially(' nus')
  await expect(phone.locator('mark')).toHaveText(Array(6).fill('Nus'))
  // What comes late belongs to a text that nobody looks for any more.
  await backend.answer({ path, delay: 2000 })
  await field.fill('karim')
  await expect.poll(async () => (await backend.requests(path)).at(-1)?.query).toEqual({ q: 'karim' })
  await field.fill('shirin')
  await expect(phone.locator('mark').first()).toHaveText('Shirin')
  await expect
    .poll(async () => (await backend.requests(path)).map(({ status }) => status))
    .not.toContain(undefined)
  await phone.getByRole('button', { name: 'Shirin' }).first().click()
  await expect(phone.getByText('Payment Received')).toBeVisible()
  await tap(phone, 'Call')
  expect(await page.evaluate(() => window.host.devices.dialler)).toEqual(['tel:01711000507'])
  await pressBack(page)
  await expect(phone.locator('mark').first()).toHaveText('Shirin')
})
