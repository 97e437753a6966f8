/*
 * Checks how the module and the host app around it open and close each other. The simulated host
 * on window.host makes calls into the module, answers its questions, logs its messages and counts
 * how often the module was closed. The tests compare that log and count with the pages that are
 * open in the module's iframe.
 */
import type { Page } from '@playwright/test'
import { expect, lastMessage, leaveModule, moduleIn, openPages, pressBack, test } from '../sandbox'

const timesClosed = (page: Page) => page.evaluate(() => window.host.closed)
const messages = (page: Page) => page.evaluate(() => window.host.log.map(({ method }) => method))

test('leaving a page that the host opened closes the module, even if other pages are below it', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_history_list')
  await openModule('to_stock_list')
  await expect(openPages(module)).toHaveCount(2)
  // The owner may press back twice before a busy phone reacts. The second press must not leave the host's
  // own screen.
  await page.evaluate(() => {
    window.host.back()
    window.host.back()
  })
  // The iframe is removed with both pages, although back was pressed for the top one. The count of
  // 1 shows that the second press didn't close anything more.
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await timesClosed(page)).toBe(1)

  // The next call starts the module again, without the earlier pages.
  await page.getByRole('button', { name: 'One transaction' }).click()
  await expect(openPages(moduleIn(page))).toHaveCount(1)
  await page.goBack()
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await lastMessage(page)).toBe('home')
  expect(await timesClosed(page)).toBe(2)
})

test('the identity check reports its result, and leaves the module open with its empty home page', async ({
  page,
  openModule,
}) => {
  const module = await openModule('to_ekyc')
  await expect(openPages(module)).toHaveCount(1)
  await pressBack(page)
  // Polls, because the message reaches the host some time after the press.
  await expect
    .poll(() => page.evaluate(() => window.host.log.at(-1)))
    .toEqual({
      method: 'from_ekyc',
      argument: 'failed',
    })
  await expect(openPages(module)).toHaveCount(0)
  expect(await timesClosed(page)).toBe(0)

  await openModule('to_qr_item_list')
  await openModule('clear_db')
  await expect(openPages(module)).toHaveCount(0)
  await leaveModule(page)
})

test('if the host never answers, the module can still be left, and shows its page after 5 seconds', async ({
  page,
}) => {
  // The clock has to be replaced before the page loads, so that the timers of its scripts can be
  // moved forward later.
  await page.clock.install()
  await page.goto('/')
  // Without void, evaluate would wait for a promise returned by the call, which may not settle
  // while the host is silent.
  const open = () => page.evaluate(() => void window.host.call('to_stock_list'))
  await page.evaluate(() => {
    const { answers } = window.host
    // Replaces every answer of the host with a promise that stays pending.
    for (const name of Object.keys(answers)) answers[name] = () => new Promise(() => {})
  })
  await open()
  await expect.poll(() => messages(page)).toContain('get_flavor')
  await leaveModule(page)

  await open()
  // The second get_flavor shows that the restarted module is waiting for the host. Moving the
  // clock earlier could miss its timer.
  await expect.poll(async () => (await messages(page)).filter(name => name === 'get_flavor')).toHaveLength(2)
  await page.clock.fastForward(5000)
  await expect(openPages(moduleIn(page))).toHaveCount(1, { timeout: 3000 })
})
