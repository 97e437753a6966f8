import { expect, moduleIn, pressBack, test } from './sandbox'

test('the host opens a screen, and leaving it closes the module', async ({ page, openModule }) => {
  const module = await openModule('to_stock_list')
  await expect(module.getByRole('heading', { level: 1 })).toBeVisible()
  await pressBack(page)
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await page.evaluate(() => window.host.closed)).toBe(1)
  await page.getByRole('button', { name: 'Sales book' }).click()
  await expect(moduleIn(page).getByRole('heading', { level: 1 })).toBeVisible()
})
