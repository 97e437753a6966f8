import { DialogEnum } from '../../../src/common/ui/dialogs/dialog_enum'
import { expect, openGallery, pressBack, test } from '../sandbox'

// Some of these tests check animations.
test.use({ contextOptions: { reducedMotion: 'no-preference' } })

test('each tap on a product makes a copy of its thumbnail rise and fly into the cart', async ({ page }) => {
  const gallery = await openGallery(page, 'Flights into the cart')
  const copies = gallery.locator('.cart-flights-picture')
  const { row, start, raised, landed, cart } = await gallery.locator('body').evaluate(async () => {
    const place = (name: string) => {
      const { left, top, width, height } = document.querySelector(name)!.getBoundingClientRect()
      return [left, top, width, height].map(Math.round)
    }
    const flight = () => document.querySelector('.cart-flights-picture')!.getAnimations().at(-1)!
    const fly = [...document.querySelectorAll('button')].find(b => b.textContent === 'From the list')!
    fly.click()
    const start = place('.cart-flights-picture')
    const rising = flight()
    rising.pause()
    rising.currentTime = 574.999
    const raised = place('.cart-flights-picture')
    rising.finish()
    while (flight() === rising) await new Promise(requestAnimationFrame)
    const landing = flight()
    landing.pause()
    landing.currentTime = 199.999
    const landed = place('.cart-flights-picture')
    landing.finish()
    return { row: place('[data-thumbnail]'), start, raised, landed, cart: place('[data-cart]') }
  })
  const [left, top, width, height] = row as [number, number, number, number]
  expect(start).toEqual(row)
  expect(raised).toEqual([left, top - height - 30, width + 30, height + 30])
  expect(landed).toEqual(cart)
  await expect(copies).toHaveCount(0)

  // Taps twice in one step: on a slow machine, the first copy could land before the second tap.
  const flying = await gallery.getByRole('button', { name: 'From the list' }).evaluate(fly => {
    for (let tap = 0; tap < 2; tap++) (fly as HTMLButtonElement).click()
    return document.querySelectorAll('.cart-flights-picture').length
  })
  expect(flying).toBe(2)
  await expect(copies).toHaveCount(0)
})

test('the speed dial shows its actions, and hides them after one is chosen', async ({ page }) => {
  const gallery = await openGallery(page, 'Speed dial')
  const mains = gallery.getByRole('button', { name: 'হিসাবের এন্ট্রি দিন' })
  const dial = gallery.getByRole('dialog', { name: 'হিসাবের এন্ট্রি দিন' })
  const transfer = dial.getByRole('button', { name: 'ট্রান্সফার এন্ট্রি' })
  const label = dial.locator('.speed-dial-label', { hasText: 'ট্রান্সফার এন্ট্রি' })

  await mains.first().click()
  await expect(label).toBeVisible()
  await label.click()
  await expect(label).toBeVisible()
  await transfer.click()
  await expect(gallery.locator('.toast-host-message')).toHaveText(['ট্রান্সফার এন্ট্রি'])
  await expect(dial).toBeHidden()

  // Closing the speed dial without a choice keeps the page open.
  const ways = [
    () => pressBack(page),
    () => dial.getByRole('button', { name: 'হিসাবের এন্ট্রি দিন' }).click(),
    () => dial.locator('.speed-dial-shade').click({ position: { x: 20, y: 20 } }),
  ]
  for (const foldIn of ways) {
    await mains.first().click()
    await expect(label).toBeVisible()
    await foldIn()
    await expect(dial).toBeHidden()
  }

  await mains.last().click()
  await expect(dial).toBeHidden()
})

test('a form marks each missing value until it is entered, also if it is chosen on another page', async ({
  page,
}) => {
  await page.goto('/gallery/#form_fields')
  const quantity = page.getByLabel('নতুন স্টকের পরিমাণ *')
  const district = page.getByLabel('জেলা *')
  const save = page.getByRole('button', { name: 'Validate and save' })
  await save.click()
  await expect(quantity).toBeFocused()
  await expect(quantity).toHaveAccessibleDescription('নতুন স্টকের পরিমাণ আবশ্যক')
  await expect(district).toHaveAccessibleDescription('জেলা আবশ্যক')

  await district.click()
  await expect(district).toHaveValue('ঢাকা')
  await expect(district).toHaveAccessibleDescription('')

  await page.getByRole('button', { name: 'সাপ্লায়ার *' }).click()
  await quantity.fill('5')
  await page.getByLabel('ফোন').fill('01712345678')
  await page.getByLabel('পাসওয়ার্ড').fill('1234')
  await save.click()
  await expect(page.locator('.toast-host-message')).toHaveText('Saved 5')
})

test('a sheet discards typed text only after the owner has confirmed it', async ({ page }) => {
  await page.goto('/gallery/#form_fields')
  await page.getByRole('button', { name: 'openTextSheet' }).click()
  const text = page.getByRole('dialog').getByRole('textbox')
  await text.press('Escape')
  await expect(text).toHaveCount(0)

  await page.getByRole('button', { name: 'openTextSheet' }).click()
  await text.fill('চিনি')
  const { yes, no } = DialogEnum.leaveFormConfirm
  await text.press('Escape')
  await page.getByRole('button', { name: no }).click()
  await expect(text).toHaveValue('চিনি')
  await text.press('Escape')
  await page.getByRole('button', { name: yes }).click()
  await expect(text).toHaveCount(0)
})

test('a space after a word stays in the field, so that the owner can continue the text later', async ({
  page,
}) => {
  await page.goto('/gallery/#amounts')
  const note = page.getByLabel('Note')
  await note.fill('চা ')
  await note.blur()
  await note.press('End')
  await note.pressSequentially('পাতা')
  await expect(note).toHaveValue('চা পাতা')
})

test('a space after a password is removed, so that letters typed later follow without a gap', async ({
  page,
}) => {
  await page.goto('/gallery/#form_fields')
  const password = page.getByLabel('পাসওয়ার্ড')
  await password.fill('abc ')
  await password.blur()
  await password.press('End')
  await password.pressSequentially('1')
  await expect(password).toHaveValue('abc1')
})

test('spaces around a typed text are removed, whether the owner taps "save" or presses Enter', async ({
  page,
}) => {
  await page.goto('/gallery/#form_fields')
  const open = page.getByRole('button', { name: 'openTextSheet' })
  const name = page.getByRole('dialog').getByRole('textbox')
  for (const save of [
    () => page.getByRole('button', { name: 'সেভ করুন' }).click(),
    () => name.press('Enter'),
  ]) {
    await open.click()
    await name.fill('লাল চিনি ')
    await save()
    await expect(page.locator('.toast-host-message').last()).toHaveText('লাল চিনি')
  }
  // A single space stays, since it clears an order's note.
  await open.click()
  await name.fill(' ')
  await name.press('Enter')
  await expect(name).toHaveCount(0)
})
