import { expect, openGallery, pressBack, test } from './sandbox'

test('a page under others keeps its state and scroll, and gets their result', async ({ page }) => {
  const gallery = await openGallery(page, 'Standard dialogs')
  const list = gallery.locator('.gallery')
  const choose = gallery.getByRole('button', { name: 'Choose on a page above' })
  await gallery.getByText('Pages and dialogs over each other').click()
  await choose.scrollIntoViewIfNeeded()
  await list.evaluate(element => element.scrollBy(0, 40))
  const scroll = await list.evaluate(element => element.scrollTop)
  expect(scroll).toBeGreaterThan(0)

  await choose.click()
  await gallery.getByRole('button', { name: 'ডাল' }).click()
  await expect(choose).toContainText('ডাল')
  await choose.press('Enter')
  await expect(choose).toBeHidden()
  await pressBack(page)
  await expect(choose).toContainText('none')
  expect(await list.evaluate(element => element.scrollTop)).toBe(scroll)

  // Back goes to the top entry alone: the progress dialog goes, its page stays.
  const dialog = gallery.getByRole('dialog')
  await gallery.getByRole('button', { name: 'Progress dialog' }).click()
  await expect(dialog).toBeVisible()
  await page.goBack()
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()

  // A page over a dialog can be used, and the dialog is there again afterwards.
  await gallery.getByRole('button', { name: 'Dialog that a page covers' }).click()
  await gallery.getByRole('button', { name: 'Cover this dialog' }).click()
  await expect(dialog).toBeHidden()
  await gallery.getByRole('button', { name: 'চাল' }).click()
  await expect(dialog).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(choose).toBeVisible()
})
