import { button, expect, expectToast, hostAnswers, pressBack, tapWhenGreen, test } from './sandbox'

test('the courier can be booked for an order once the pickup address is complete', async ({
  page,
  openModule,
  backend,
}) => {
  await page.goto('/')
  await hostAnswers(page, { get_pos_order_id: '31' })
  const phone = await openModule('to_history_details')
  await button(phone, 'ডেলিভার করুন').click()
  const confirm = async (name: string) => {
    await button(phone, name).click()
    await button(phone, 'হ্যাঁ, ডেলিভার করতে চাই').click()
  }
  await confirm('নিশ্চিত করুন')
  await expectToast(phone, 'পিকাপ থানা দেওয়া হয়নি।')

  await button(phone, 'এডিট করুন').click()
  await button(phone, 'আপডেট করুন').click()
  await expect(phone.getByText('পিকাপ থানা আবশ্যক')).toBeVisible()
  await phone.getByLabel('কাস্টমারের নাম *').fill('Karim')
  await phone.getByLabel('পিকাপ জেলা*').click()
  await phone.getByText("Cox's Bazar").click()
  await button(phone, 'আপডেট করুন').click()
  await phone.getByLabel('পিকাপ থানা*').click()
  await phone.getByText('Teknaf').click()
  await button(phone, 'আপডেট করুন').click()
  await pressBack(page)
  await button(phone, 'না, আমি নিশ্চিত নই').click()
  await confirm('আপডেট করুন')
  await expect(phone.getByText('#880126-31')).toBeVisible()
  const booked = (await backend.requests('pos/v1/delivery/orders')).at(-1)!
  expect(Object.fromEntries(booked.fields)).toMatchObject({
    pickup_district: "Cox's Bazar",
    pickup_thana: 'Teknaf',
    customer_name: 'Karim',
    delivery_thana: 'Uttara',
  })
})

test('the shop sets its own delivery charge, then registers with the courier and switches to it', async ({
  page,
  openModule,
  backend,
}) => {
  await page.goto('/')
  // The owner has already completed the store's checklist, so the dashboard opens.
  await page.evaluate(() =>
    localStorage.setItem('preferences/ledgrin_business/WEB_STORE_DASHBOARD_INITIATE', 'true'),
  )
  const phone = await openModule('to_web_store')
  const offer = button(phone, 'ডেলিভারি সিস্টেম যোগ করুন')
  await offer.click()
  await button(phone, 'এডিট').click()
  for (const [charge, answer] of [
    ['1200', 'ডেলিভারি চার্জ ১,০০০ টাকার বেশি হতে পারে না।'],
    ['80', 'ডেলিভারি চার্জ সফলভাবে আপডেট হয়েছে!'],
  ] as const) {
    await phone.getByLabel('ডেলিভারি চার্জ').fill(charge)
    await button(phone, 'সাবমিট').click()
    await expectToast(phone, answer)
  }
  await expect(phone.getByText('80 টাকা')).toBeVisible()

  const courier = phone.getByRole('switch', { name: 'পেপারফ্লাই' })
  await courier.click()
  await button(phone, 'রেজিস্ট্রেশন করুন').click()
  await phone.getByLabel('ব্যাংক একাউন্ট').check()
  for (const field of ['ব্যাংকের নাম*', 'ব্রাঞ্চের নাম*', 'রাউটিং নাম্বার*']) {
    await phone.getByLabel(field).fill('123456789')
  }
  await phone.getByLabel('একাউন্ট নাম্বার*').fill('01711000500')
  await phone.getByLabel('মোবাইল নাম্বার*').fill('01700000000')
  await phone.getByLabel('পিকাপ থানা*').click()
  await expectToast(phone, 'প্রথমে জেলা সিলেক্ট করুন')
  for (const field of ['পিকাপ জেলা*', 'পিকাপ থানা*']) {
    await phone.getByLabel(field).click()
    await tapWhenGreen(phone, 'আপডেট করুন')
  }
  await button(phone, 'এগিয়ে যান').click()
  await button(phone, 'এডিট করুন').click()
  await phone.getByLabel('মোবাইল ব্যাংকিং').check()
  await phone.getByLabel('পেমেন্ট মাধ্যম নির্বাচন করুন*').selectOption('nagad')
  await button(phone, 'এগিয়ে যান').click()
  await button(phone, 'নিশ্চিত করুন').click()
  await button(phone, 'ঠিক আছে').click()
  await expect(phone.getByText('নতুন ফোন নাম্বার দিন')).toBeInViewport()
  await phone.getByLabel('মোবাইল নাম্বার*').fill('০১৭১১০০০৫০০')
  await button(phone, 'এগিয়ে যান').click()
  await expect(phone.getByText('নতুন ফোন নাম্বার দিন')).toBeHidden()
  await button(phone, 'নিশ্চিত করুন').click()
  await button(phone, 'বুঝতে পেরেছি').click()
  const registered = (await backend.requests('pos/v1/delivery/register')).at(-1)!
  expect(registered.fields.map(([name]) => name)).not.toContain('bank_name')

  // The delivery settings are loaded again.
  await expect.poll(async () => (await backend.requests('pos/v1/delivery/settings')).length).toBe(2)
  await courier.click()
  await expect(courier).toBeChecked()
  await expect(phone.getByRole('switch', { name: 'নিজস্ব ডেলিভারি' })).not.toBeChecked()

  await pressBack(page)
  await expect(button(phone, 'হোম সেটিংস')).toBeVisible()
  await expect(offer).toBeHidden()
})
