import { expect, pressBack, test } from '../sandbox'

// This test needs the animation between the tabs.
test.use({ contextOptions: { reducedMotion: 'no-preference' } })

test('a tab that only slides past loads nothing, and back leaves the page from any tab', async ({
  page,
  openModule,
  backend,
}) => {
  const module = await openModule('to_history_list')
  await module.locator('.order-channels-card').first().click()
  await module.getByRole('tab', { name: 'বাকি' }).click()
  await expect(module.getByRole('tabpanel').last()).toContainText('৳')
  const asked = (await backend.requests('pos/v1/orders')).map(({ query }) => query.payment_status)
  expect([...new Set(asked)]).toEqual([undefined, 'due'])

  await pressBack(page)
  await expect(module.locator('.tab-pages')).toHaveCount(0)
})
