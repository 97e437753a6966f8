import type { FrameLocator, Page } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { goOn, goOnToSelfie, photographCard, submit } from '../identity/identity_steps'
import {
  type BackendControl,
  expect,
  hostAnswers,
  moduleIn,
  pressBack,
  setOnline,
  tap,
  tapWhenGreen,
  test,
} from '../sandbox'

const heading = (phone: FrameLocator, name: string) =>
  expect(phone.getByRole('heading', { name, exact: true, level: 1 })).toBeVisible()
const next = 'এগিয়ে যান'
const confirmed = 'ঠিক আছে'

/** Marks the owner's identity as checked. */
const checkIdentity = (page: Page) => page.evaluate(() => fetch('/control/merchant', { method: 'POST' }))

/** Picks both documents and taps the button, which waits until they are uploaded. */
async function uploadDocuments(phone: FrameLocator) {
  for (const [index, name] of ['ট্রেড লাইসেন্স', 'ব্যাংক স্টেটমেন্ট'].entries()) {
    await phone.getByRole('button', { name }).click()
    // Until this picture is read, a tap on the next document has no effect.
    await expect(phone.locator('.document-tile.picked')).toHaveCount(index + 1)
  }
  await tap(phone, next)
}

/** Answers all questions. The survey ignores taps for a second after each answer. */
async function answerSurvey(page: Page, phone: FrameLocator) {
  await tap(phone, '১ থেকে ৫ বছর')
  await page.waitForTimeout(1000)
  await tap(phone, '৫০,০০০ টাকার কম')
  await page.waitForTimeout(1000)
  await tap(phone, 'হ্যাঁ')
}

/** Returns the answers in the last form that was sent to a path. */
async function savedAnswers(backend: BackendControl, path: string) {
  const saves = (await backend.requests(path)).filter(({ method }) => method === 'POST')
  return JSON.parse(saves.at(-1)!.fields[0]![1]) as Record<string, string>
}

test('an owner sets up digital payments, from the identity check to the application', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_payment_system')
  await tap(phone, 'সেট-আপ করুন')
  await expect(phone.locator('.card-photos')).toBeVisible()
  await photographCard(phone)
  await goOnToSelfie(phone)
  await tap(phone, goOn)
  await tap(phone, submit)
  await tap(phone, 'তথ্য দেখুন')
  await tap(phone, goOn)
  await expect(phone.getByText('আর মাত্র ২টি ধাপ বাকি আছে...')).toBeVisible()
  await tap(phone, next)

  await answerSurvey(page, phone)
  await expect(phone.getByText('তথ্য প্রদান সফল হয়েছে!')).toBeVisible()
  await tap(phone, next)
  await phone.getByRole('button', { name: 'SSL পেমেন্ট' }).click()
  await phone.getByRole('dialog').getByRole('button', { name: next }).click()
  await expect(phone.frameLocator('iframe').getByRole('heading', { name: 'Terms of ssl' })).toBeVisible()
  await tap(phone, 'রাজি')

  // This section has every kind of field.
  await heading(phone, 'ব্যবসার তথ্য')
  await phone.getByLabel('টিন নাম্বার').fill('123')
  await tap(phone, next)
  await expect(phone.getByText('দোকানের নাম আবশ্যক')).toBeVisible()
  await expect(phone.getByText('সঠিক টিন নাম্বার দিন')).toBeVisible()
  await phone.getByLabel('দোকানের নাম').fill('Rahima Store')
  await phone.getByLabel('ইমেইল').fill('rahima_store@mail.com')
  await expect(phone.getByLabel('ইমেইল')).toHaveAttribute('autocorrect', 'off')
  await phone.getByLabel('টিন নাম্বার').fill('1234 5678 9012')
  await phone.getByLabel('মোবাইল নাম্বার').pressSequentially('০১৭১১০o০০৫০১')
  await phone.getByLabel('ওয়েবসাইট পিন').fill('4417')
  // This field is a button until its choices have loaded.
  await phone.getByRole('combobox', { name: 'ব্যবসার ধরণ' }).selectOption('Pharmacy')
  await phone.getByLabel('জন্ম তারিখ').click()
  await phone.getByRole('dialog').getByRole('button', { name: 'OK' }).click()
  await phone.getByLabel('জেলা নির্বাচন করুন').click()
  await tap(phone, 'Dhaka')
  await tap(phone, 'Gazipur')
  await tap(phone, 'Tongi')
  await phone.getByRole('button', { name: 'দোকানের ছবি' }).click()
  const section = 'v1/partners/merchant-on-boarding/category'
  await backend.answer({
    method: 'POST',
    path: section,
    body: { code: 403, message: 'ইমেইলটি ব্যবহৃত হয়েছে।' },
  })
  await tap(phone, next)
  const refusal = phone.getByRole('dialog', { name: 'সফল হয় নি।' })
  await expect(refusal).toContainText('ইমেইলটি ব্যবহৃত হয়েছে।')
  await refusal.getByRole('button', { name: Labels.close }).click()
  await phone.getByLabel('ইমেইল').fill('rahima+shop@mail.com')
  await tap(phone, next)
  await tap(phone, confirmed)
  expect(await savedAnswers(backend, section)).toMatchObject({
    shop_name: 'Rahima Store',
    email: 'rahima+shop@mail.com',
    tin_no: '123456789012',
    mobile: '01711000501',
    business_type: 'Pharmacy',
    ownerDOB: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    address: 'Dhaka,Gazipur,Tongi',
  })

  // The section with the documents opens by itself.
  await uploadDocuments(phone)
  await tapWhenGreen(phone, 'আবেদন করুন')
  await expect(phone.getByText('আবেদন সফল হয়েছে!')).toBeVisible()
  await tap(phone, next)
  await expect(page.locator('iframe')).toHaveCount(0)

  await openModule('to_payment_system')
  await expect(phone.getByRole('button', { name: 'SSL পেমেন্ট এপ্লাইড' })).toBeVisible()
})

test("the bank's one-time code can be corrected, and is used only once if the reply is lost", async ({
  page,
  openModule,
  backend,
}) => {
  await page.goto('/')
  await checkIdentity(page)
  await hostAnswers(page, { get_payment_setting_status: '{"status":"survey_completed"}' })
  const phone = await openModule('to_payment_system')
  await tap(phone, 'সেট-আপ করুন')
  await phone.getByRole('button', { name: 'MTB QR' }).click()
  await tap(phone, 'রাজি')
  await phone.getByLabel('অ্যাকাউন্টের নাম').fill('Rahima')
  await tap(phone, next)
  await tap(phone, confirmed)
  await uploadDocuments(phone)
  await tapWhenGreen(phone, 'আবেদন করুন')

  await expect(phone.getByText('01711000501')).toBeVisible()
  await phone.getByLabel(Labels.code).pressSequentially('123450')
  await tap(phone, 'ভেরিফাই করুন')
  const refusal = phone.getByRole('dialog', { name: 'সফল হয় নি।' })
  await refusal.getByRole('button', { name: Labels.close }).click()
  await expect(refusal).toHaveCount(0)
  // After a tap on the first box, the cursor is still behind the last digit.
  await phone.getByLabel(Labels.code).click({ position: { x: 4, y: 20 } })
  await phone.getByLabel(Labels.code).press('Backspace')
  await phone.getByLabel(Labels.code).pressSequentially('1')
  const path = 'v1/partners/mtb-apply'
  await backend.answer({ path, isLost: true })
  await tap(phone, 'ভেরিফাই করুন')
  await refusal.getByRole('button', { name: Labels.close }).click()
  await tap(phone, 'ভেরিফাই করুন')
  await expect(phone.getByText('সকল ধাপ সম্পন্ন হয়েছে।')).toBeVisible()
  const applications = await backend.requests(path)
  expect(applications.map(({ query }) => query)).toEqual([
    { key: 'mtb', otp: '123450', reference: 'R1001' },
    { key: 'mtb', otp: '123451', reference: 'R1001' },
  ])
  await pressBack(page)
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('wrong credentials for a gateway are refused, and correct ones are saved', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_payment_setup')
  await expect(phone.locator('.digital-sales-start')).toBeVisible()
  await setOnline(page, false)
  await tap(phone, 'কনফিগার করুন')
  await expect(phone.locator('.no-internet')).toBeVisible()
  await setOnline(page, true)
  await expect(phone.getByRole('button', { name: 'সূর্যপে' })).toHaveCount(0)
  await phone.getByRole('button', { name: 'বিকাশ' }).click()
  await phone.getByLabel('পাসওয়ার্ড').fill('wrong')
  await tap(phone, 'টেস্ট এন্ড সেভ')
  await phone.getByLabel('স্টোর আইডি').fill('rahima')
  await tap(phone, 'টেস্ট এন্ড সেভ')
  await expect(phone.getByRole('dialog', { name: 'তথ্য ভুল হয়েছে' })).toBeVisible()
  await tap(phone, 'এখন নয়')
  await phone.getByLabel('পাসওয়ার্ড').fill('right')
  await tap(phone, 'টেস্ট এন্ড সেভ')
  await tap(phone, confirmed)
  await phone.getByRole('button', { name: 'বিকাশ সক্রিয়' }).click()
  await heading(phone, 'বিকাশ')
  const saved = await savedAnswers(backend, 'v1/partners/reseller-payment/store-configuration')
  expect(Object.entries(saved)).toEqual([
    ['password', 'right'],
    ['storeId', 'rahima'],
  ])

  // The lists on the pages below are up to date too.
  await pressBack(page)
  await expect(phone.getByRole('button', { name: 'সূর্যপে' })).toBeVisible()
  await pressBack(page)
  await expect(phone.getByRole('button', { name: 'সূর্যপে' })).toHaveCount(0)
  await expect(phone.getByRole('button', { name: 'বিকাশ সক্রিয়' })).toBeVisible()
})

test('a late answer from the host does not close the form for the credentials', async ({
  page,
  openModule,
}) => {
  const phone = await openModule('to_payment_setup')
  await expect(phone.locator('.digital-sales-start')).toBeVisible()
  await page.evaluate(() => {
    window.host.answers.get_payment_setting_status = () =>
      new Promise(resolve => addEventListener('focus', () => resolve(null), { once: true }))
  })
  await tap(phone, 'সেট-আপ করুন')
  await tap(phone, 'কনফিগার করুন')
  await phone.getByRole('button', { name: 'বিকাশ' }).click()
  await phone.getByLabel('পাসওয়ার্ড').fill('secret')
  await page.evaluate(() => dispatchEvent(new Event('focus')))
  await page.waitForTimeout(300)
  await expect(phone.getByLabel('পাসওয়ার্ড')).toHaveValue('secret')
  await pressBack(page)
  await expect(phone.getByRole('dialog')).toBeVisible()
})

test('a late answer from the host does not close the next step of the application', async ({
  page,
  openModule,
}) => {
  await page.goto('/')
  await hostAnswers(page, { get_payment_setting_status: '{"status":"ekyc_completed"}' })
  const phone = await openModule('to_payment_system')
  await tap(phone, 'সেট-আপ করুন')
  await page.evaluate(() => {
    window.host.answers.update_payment_setting_status = () =>
      new Promise(resolve => addEventListener('focus', () => resolve(null), { once: true }))
  })
  await answerSurvey(page, phone)
  await tap(phone, next)
  await expect(phone.locator('.gateway-choice')).toBeVisible()
  await page.evaluate(() => dispatchEvent(new Event('focus')))
  await page.waitForTimeout(300)
  await expect(phone.locator('.gateway-choice')).toBeVisible()
})

test('the module closes without showing a page if the host returns no payment status', async ({ page }) => {
  await page.goto('/')
  await page.evaluate(() => {
    const thinkingHost = new Promise(resolve =>
      addEventListener('focus', () => resolve(null), { once: true }),
    )
    window.host.answers.get_payment_setting_status = thinkingHost
    return window.host.call('to_payment_system')
  })
  await expect
    .poll(() => page.evaluate(() => window.host.log.at(-1)?.method))
    .toBe('get_payment_setting_status')
  await expect(moduleIn(page).locator('.page-frame')).toHaveCount(1)
  await page.evaluate(() => dispatchEvent(new Event('focus')))
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await page.evaluate(() => window.host.closed)).toBe(1)
})
