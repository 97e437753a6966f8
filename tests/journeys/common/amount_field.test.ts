import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../sandbox'

test('an amount field refuses characters that make it invalid, also from a composing keyboard', async ({
  page,
}) => {
  await page.goto('/gallery/#amounts')
  const price = page.getByLabel('Price')
  const cursor = () => price.evaluate((field: HTMLInputElement) => field.selectionStart)

  await price.click()
  await price.pressSequentially('.567-a')
  await expect(price).toHaveValue('0.56')
  await price.press('ArrowLeft')
  await price.press('9')
  await expect(price).toHaveValue('0.56')
  expect(await cursor()).toBe(3)

  await price.fill('')
  await compose(page, ['1', '12', '12.', '12.34', '12.345'])
  await page.keyboard.insertText('12.345')
  await expect(price).toHaveValue('12.34')
  expect(await cursor()).toBe(5)
})

test('typing over a tapped amount replaces it, unless the character is refused', async ({ page }) => {
  await page.goto('/gallery/#amounts')
  const price = page.getByLabel('Price')
  await price.click()
  await price.press('a')
  await compose(page, ['ক'])
  await page.keyboard.insertText('ক')
  await expect(price).toHaveValue('0.0')
  await price.pressSequentially('20')
  await expect(price).toHaveValue('20')
})

test('Bengali digits become Latin in a number field, however entered, and stay in a text field', async ({
  page,
}) => {
  await page.goto('/gallery/#amounts')
  const [price, days, note] = ['Price', 'Days', 'Note'].map(name => page.getByLabel(name)) as Locator[]
  await price!.click()
  for (const key of '১২.৫') await page.keyboard.insertText(key)
  await price!.press('ArrowLeft')
  await page.keyboard.insertText('৩')
  await expect(price!).toHaveValue('12.35')
  await price!.click()
  await compose(page, ['৪', '৪২', '৪২.', '৪২.৭'])
  await paste(days!, '১০ দিন')
  await paste(note!, '৭ নং')
  await expect(price!).toHaveValue('42.7')
  await paste(price!, '১,২৫০.৫০ ৳')
  await expect(price!).toHaveValue('1250.50')
  await expect(days!).toHaveValue('10')
  await expect(note!).toHaveValue('৭ নং')
})

test('an amount is converted only after its keyboard has composed it, as when the owner dictates it', async ({
  page,
}) => {
  await page.goto('/gallery/#amounts')
  const price = page.getByLabel('Price')
  await price.click()
  await compose(page, ['১', '১ হাজার', '১,২৫০', '১,২৫০ টাকা'])
  await price.press('Enter')
  await price.blur()
  await expect(price).toHaveValue('1250')
  const days = page.getByLabel('Days')
  await days.click()
  await compose(page, ['১০', '১০ দি', '১০ দিন'])
  await days.blur()
  await expect(days).toHaveValue('10')
})

test('a point typed over a number begins a new number, and restores the old one if no digit follows', async ({
  page,
}) => {
  await page.goto('/gallery/#amounts')
  const [price, weight] = [page.getByLabel('Price'), page.getByLabel('Weight')]
  for (const field of [price, weight]) {
    await field.fill('12')
    await field.click()
    await field.press('.')
    await expect(field).toHaveValue('0.')
    await field.blur()
    await expect(field).toHaveValue('12')
    await field.click()
    await field.pressSequentially('.75')
    await field.blur()
    await expect(field).toHaveValue('0.75')
  }
})

test('a full field refuses more letters and a paste, and keeps its text', async ({ page }) => {
  await page.goto('/gallery/#amounts')
  const note = page.getByLabel('Note')
  await note.fill('দোকান')
  await note.press('End')
  await compose(page, ['ক', 'কখ', 'কখগ'])
  await expect(note).toHaveValue('দোকানকখ')
  await paste(note, 'মায়ের দোয়া')
  await expect(note).toHaveValue('দোকানকখ')
  // Vowel signs that follow a refused letter are refused too, until the owner taps the field.
  await note.press('End')
  for (const key of 'গিরি') await page.keyboard.insertText(key)
  await expect(note).toHaveValue('দোকানকখ')
  await note.click()
  await note.press('End')
  await page.keyboard.insertText('ি')
  await expect(note).toHaveValue('দোকানকখি')
})

/** Enters text like a phone's keyboard that composes a word: each step replaces the step before. */
async function compose(page: Page, steps: string[]) {
  const keyboard = await page.context().newCDPSession(page)
  for (const text of steps) {
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
  }
}

async function paste(field: Locator, text: string) {
  await field.selectText()
  await field.page().keyboard.insertText(text)
}
