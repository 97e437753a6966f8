import type { FrameLocator, Page } from '@playwright/test'
import { Labels } from '../../src/common/ui/labels'
import { button, expect, expectToast, leaveModule, pressBack, test } from './sandbox'

const card = (module: FrameLocator, name: string) => module.getByRole('button', { name }).last()

test('a new store shows its checklist, and opens with the dashboard once that is complete', async ({
  page,
  backend,
  openModule,
}) => {
  let module = await openModule('to_web_store')
  const dashboardCard = button(module, 'ড্যাশবোর্ডে যান')
  await button(module, 'স্টোর পাবলিশ করুন').click()
  await expect(button(module, 'স্টোর পাবলিশ করুন')).toHaveCount(0)
  await expect(dashboardCard).toHaveCount(0)
  await button(module, 'শেয়ার করুন').click()
  await dashboardCard.click()
  await expect(module.getByText('পাবলিশড পণ্য')).toBeVisible()
  await expect
    .poll(() => page.evaluate(() => window.host.devices.shareSheet))
    .toMatchObject([{ text: 'https://shop.example/rahima-store', title: 'Check out my website ' }])

  await leaveModule(page)
  module = await openModule('to_web_store')
  await module.getByRole('combobox').selectOption('year')
  await expect(module.getByRole('combobox')).toHaveValue('year')
  const asked = async () => (await backend.requests('pos/v1/webstore-dashboard')).at(-1)?.query
  await expect.poll(asked).toMatchObject({ frequency: 'year', week: '0' })

  await card(module, 'অনলাইন স্টোর সেটিংস').click()
  await card(module, 'অনলাইন স্টোর নাম').click()
  await module.getByRole('textbox').fill('Rahima Bazar')
  await button(module, 'সেভ করুন').click()
  await expect(card(module, 'অনলাইন স্টোর নাম')).toContainText('Rahima Bazar')

  await card(module, 'অনলাইন স্টোর লিংক').click()
  const link = module.getByRole('textbox')
  await link.fill('karim-store')
  await button(module, 'সেভ করুন').click()
  const refused = module.getByText('already been taken')
  await expect(refused).toBeVisible()
  await link.fill('rahima-bazar')
  await expect(refused).toHaveCount(0)
  await button(module, 'সেভ করুন').click()
  await expect(card(module, 'অনলাইন স্টোর লিংক')).toContainText('https://shop.example/rahima-bazar')

  const isPublished = module.getByRole('switch').first()
  await backend.answer({
    method: 'POST',
    path: 'pos/v1/webstore-settings',
    body: { code: 422, message: 'Not now.' },
  })
  await isPublished.click()
  await expectToast(module, 'Not now.')
  await expect(isPublished).toBeChecked()
  await isPublished.click()
  await expectToast(module, 'Successfully Updated')
  await pressBack(page)
  await expect(button(module, 'পাবলিশ')).toBeVisible()
})

test('the owner rearranges the home page, adds a ready-made banner and replaces its picture', async ({
  page,
  backend,
  openModule,
}) => {
  const module = await openModule('to_web_store')
  await button(module, Labels.menu).click()
  await button(module, 'স্টোর সেটিংস').click()
  await module.getByRole('tab').last().click()
  await backend.answer({ path: 'pos/v1/webstore-theme-settings/settings', status: 500 })
  await card(module, 'হোম সেটিংস').click()
  await expect(button(module, 'সেভ এবং প্রিভিউ')).toHaveCount(0)
  await button(module, 'আবার চেষ্টা করুন').click()

  const sections = module.locator('.section-list > li')
  await expect(sections).toContainText(['মুদি', 'পোশাক', 'new_arrival'])
  // The code for dragging loads after the list, and then marks it.
  const marks = () => module.locator('.section-list').evaluate(list => Object.keys(list).join())
  await expect.poll(marks).toContain('Sortable')
  await dragBelow(page, module, 0, 2)
  await expect(sections).toContainText(['পোশাক', 'new_arrival', 'মুদি'])
  await sections.last().getByRole('slider').focus()
  await page.keyboard.press('ArrowUp')
  await page.keyboard.press('ArrowUp')
  await expect(sections).toContainText(['মুদি', 'পোশাক', 'new_arrival'])
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await expect(sections).toContainText(['পোশাক', 'new_arrival', 'মুদি'])
  await button(module, 'নতুন সেকশন যোগ').click()
  await card(module, 'কালেকশন').click()
  await module.getByText('নতুন এসেছে').click()
  await button(module, 'যোগ করুন').click()
  await expect(sections).toHaveCount(4)
  await button(module, `পোশাক ${Labels.erase}`).click()
  await button(module, 'সেভ এবং প্রিভিউ').click()
  await expectToast(module, 'সফলভাবে সেভ হয়েছে!')
  const [saved] = await backend.requests('pos/v1/webstore-theme-settings')
  const { settings } = saved!.json as { settings: string }
  expect(settings.match(/(?<="type":")\w+/g)).toEqual(['slider', 'new_arrival', 'category', 'collection'])

  await card(module, 'অনলাইন স্টোর ব্যানার').click()
  await button(module, 'নতুন ব্যানার যোগ').click()
  await button(module, 'সেভ করুন').click()
  await expectToast(module, 'Select A Banner Image')
  await button(module, 'নতুন ব্যানার যোগ').click()
  await button(module, `${Labels.picture} 2`).click()
  await button(module, 'সেভ করুন').click()
  await button(module, 'সেভ করুন').click()
  await expect(button(module, 'সেভ এবং প্রিভিউ')).toBeVisible()
  const [added] = await backend.requests('pos/v1/webstore/store-banner')
  expect(added).toMatchObject({
    fields: [
      ['banner_id', '2'],
      ['is_published', '0'],
    ],
    files: [],
  })

  await card(module, 'অনলাইন স্টোর ব্যানার').click()
  await card(module, 'অনলাইন স্টোর ব্যানার').click()
  await button(module, 'এডিট').click()
  await button(module, 'নতুন ব্যানার যোগ').click()
  await expect(button(module, 'এডিট')).toBeVisible()
  await button(module, 'সেভ করুন').click()
  await expect(button(module, 'সেভ এবং প্রিভিউ')).toBeVisible()
  const changed = (await backend.requests()).findLast(({ method }) => method === 'POST')
  expect(changed).toMatchObject({
    path: expect.stringMatching(/webstore\/banners\/\d+$/),
    fields: [['is_published', '0']],
    files: [{ name: 'image' }],
  })
})

/** Drags the handle of a section to a place below another section. */
async function dragBelow(page: Page, module: FrameLocator, from: number, to: number) {
  const handles = module.locator('.section-list-handle')
  await handles.nth(from).hover()
  await page.mouse.down()
  const target = (await handles.nth(to).boundingBox())!
  await page.mouse.move(target.x + 20, target.y + target.height - 8, { steps: 12 })
  await page.mouse.up()
}
