import { expect, test } from '../sandbox'

test('an amount field refuses what spoils the number, also while a keyboard composes', async ({ page }) => {
  await page.goto('/gallery/#amounts')
  const price = page.getByLabel('Price')
  const cursor = () => price.evaluate((field: HTMLInputElement) => field.selectionStart)

  await price.pressSequentially('.567-a')
  await expect(price).toHaveValue('0.56')
  await price.press('ArrowLeft')
  await price.press('9')
  await expect(price).toHaveValue('0.56')
  expect(await cursor()).toBe(3)

  await price.fill('')
  const keyboard = await page.context().newCDPSession(page)
  for (const text of ['1', '12', '12.', '12.34', '12.345']) {
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
  }
  await expect(price).toHaveValue('12.34')
  expect(await cursor()).toBe(5)
})
