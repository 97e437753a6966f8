import { Labels } from '../../../src/common/ui/labels'
import { expect, openGallery, pressBack, tapOutside, test } from '../sandbox'

test('a standard dialog is closed only by its own controls, and then runs its action', async ({ page }) => {
  const gallery = await openGallery(page, 'Standard dialogs')
  const dialog = gallery.getByRole('dialog')
  const opener = gallery.getByRole('button', { name: 'Open productDeleteConfirm', exact: true })
  await opener.click()
  await pressBack(page)
  await page.keyboard.press('Escape')
  await tapOutside(dialog)
  await expect(dialog).toHaveAccessibleName('আপনি কি নিশ্চিত?')
  await dialog.getByRole('button', { name: 'জি, আমি নিশ্চিত' }).click()
  await expect(gallery.getByText('productDeleteConfirm: true')).toBeVisible()
  await expect(dialog).toBeHidden()
  await expect(opener).toBeFocused()

  await opener.click()
  await dialog.getByRole('button', { name: Labels.close }).click()
  await expect(gallery.getByText('productDeleteConfirm: cross')).toBeVisible()
})

test('the back key closes a utility dialog, and a tap outside closes only the video dialog', async ({
  page,
}) => {
  const gallery = await openGallery(page, 'Utility dialogs')
  const dialog = gallery.getByRole('dialog')
  await gallery.getByRole('button', { name: 'openLeaveEntryDialog' }).click()
  await tapOutside(dialog)
  await expect(dialog).toBeVisible()
  await pressBack(page)
  await expect(dialog).toBeHidden()
  await expect(gallery.getByText('A page to leave')).toBeVisible()
  await pressBack(page)

  // The second tap of a double tap reaches neither the dialog nor the page below.
  await gallery.getByRole('button', { name: 'openSavedDialog' }).click()
  await dialog.getByRole('button', { name: 'ঠিক আছে' }).dblclick()
  await expect(dialog).toHaveCount(0)

  await gallery.getByText('Video and links').click()
  await gallery.getByRole('button', { name: 'showVideoDialog' }).click()
  await tapOutside(dialog)
  await expect(dialog).toBeHidden()
})

test('each control of a failure dialog closes the right number of pages', async ({ page }) => {
  const gallery = await openGallery(page, 'Utility dialogs')
  const pages = gallery.locator('.gallery-page')
  const left = [
    { kind: 'showAndLeave', back: 1, cross: 0 },
    { kind: 'show', back: 0, cross: 0 },
  ]
  for (const { kind, back, cross } of left) {
    for (const [control, count] of [
      ['ফেরত যান', back],
      [Labels.close, cross],
    ] as const) {
      await gallery.getByRole('button', { name: `PaymentFailures, ${kind}`, exact: true }).click()
      await gallery.getByRole('dialog').getByRole('button', { name: control }).click()
      await expect(pages, `${control}, ${kind}`).toHaveCount(2 - count)
      for (let still = 2 - count; still > 0; still--) await pressBack(page)
    }
  }
})
