import type { Page } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect, expectToast, test } from '../sandbox'
import { goOn, goOnToSelfie, photographCard, slots, submit } from './identity_steps'

const tellsHost = (page: Page, outcome: string) =>
  expect
    .poll(() =>
      page.evaluate(() => window.host.log.findLast(({ method }) => method === 'from_ekyc')?.argument),
    )
    .toBe(outcome)

test('an owner passes the identity check', async ({ page, openModule, backend }) => {
  const phone = await openModule('to_ekyc')
  await photographCard(phone)
  await goOnToSelfie(phone)
  await button(phone, goOn).click()
  await button(phone, submit).click()
  await button(phone, 'তথ্য দেখুন').click()
  await expect(phone.getByRole('definition').first()).toHaveText('1990261234567')
  await button(phone, goOn).click()
  await tellsHost(page, 'success')

  const [cards] = await backend.requests('v1/ekyc/nid-ocr-data')
  expect(cards!.files.map(({ name, filename }) => [name, filename])).toEqual([
    ['id_front', 'front.jpg'],
    ['id_back', 'back.jpg'],
  ])
})

test('a failed face capture can be repeated, and after a failed verification the check starts again', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_ekyc')
  await photographCard(phone)
  await goOnToSelfie(phone)
  await page.evaluate(() => {
    const { answers } = window.host
    const capture = answers.startFaceVerification
    answers.startFaceVerification = () => {
      answers.startFaceVerification = capture
      return 'Failed to find a face'
    }
  })
  await button(phone, goOn).click()
  await expectToast(phone, 'Failed to find a face')

  await expect(phone.locator('.toast-host-message')).toHaveCount(0)
  await button(phone, goOn).click()
  await backend.answer({ path: 'v1/ekyc/face-verification', status: 500 })
  await button(phone, submit).click()
  const notice = phone.getByRole('dialog', { name: 'Error 500' })
  await expect(phone.getByRole('dialog')).toHaveCount(1)
  await notice.getByRole('button', { name: 'ঠিক আছে' }).click()
  await button(phone, 'আবার চেষ্টা করুন').click()
  await expect(slots(phone)).toHaveCount(2)
  await expect(slots(phone).locator('img')).toHaveCount(0)
  await phone.getByRole('button', { name: Labels.back }).click()
  await tellsHost(page, 'failed')
})

test('a card can be photographed with another app, and is refused if it already has an account', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_ekyc')
  await page.evaluate(() => {
    window.host.devices.media.camera = 'refused'
  })
  await slots(phone).first().click()
  await expectToast(phone, 'পারমিশন দিতে হবে')
  await page.evaluate(() => {
    window.host.devices.media.camera = 'missing'
  })
  const picture = await page.request.get('/pictures/id_front.png')
  for (const slot of [0, 1]) {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), slots(phone).nth(slot).click()])
    await chooser.setFiles({ name: 'card.png', mimeType: 'image/png', buffer: await picture.body() })
    await button(phone, Labels.crop).click()
    await button(phone, submit).click()
  }

  await backend.answer({
    path: 'v1/ekyc/nid-ocr-data',
    body: { code: 409, error_message: { title: 'Known card', existing_no: '01711000501' } },
  })
  await button(phone, goOn).click()
  const dialog = phone.getByRole('dialog', { name: 'Known card' })
  await expect(dialog.getByText('01711000501')).toBeVisible()
  await dialog.getByRole('button', { name: 'কল-' }).click()
  await expect
    .poll(() => page.evaluate(() => window.host.devices.dialler))
    .toEqual([expect.stringMatching(/^tel:\/\/\d+$/)])
  await dialog.getByRole('button', { name: 'ফিরে যান' }).click()
  await expect(dialog).toHaveCount(0)
  await expect(phone.getByText('Known card')).toBeVisible()
})

test('the camera restarts after a phone call has stopped it', async ({ openModule }) => {
  const phone = await openModule('to_ekyc')
  await slots(phone).first().click()
  await expect(button(phone, Labels.takePhoto)).toBeEnabled()
  const isLive = (video: HTMLVideoElement) => (video.srcObject as MediaStream).active
  const seen = phone.locator('video')
  await seen.evaluate((video: HTMLVideoElement) => {
    for (const track of (video.srcObject as MediaStream).getTracks()) track.stop()
  })
  expect(await seen.evaluate(isLive)).toBe(false)
  await seen.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect.poll(() => seen.evaluate(isLive)).toBe(true)
  await expect(button(phone, Labels.takePhoto)).toBeEnabled()
})
