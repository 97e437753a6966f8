/*
 * Changes the signed-in owner while the module is in use, and checks that nothing of the previous
 * owner stays visible or is sent under the wrong token. signIn changes the id and the token that
 * the host gives out; the next openModule call is what lets the module notice. Requests recorded
 * by the backend show which token was used, and the host's log shows how often a logout was
 * requested.
 */
import type { FrameLocator, Page } from '@playwright/test'
import { makeToken } from '../../../sandbox/token'
import { expect, openPages, pressBack, replyDelay, test } from '../sandbox'

const orders = 'pos/v1/orders'
const logouts = (page: Page) =>
  page.evaluate(() => window.host.log.filter(({ method }) => method === 'logout_from_app').length)

async function sell(phone: FrameLocator, amount: string) {
  // Taps one key per character, so 100 is 1, 0, 0. The exact match keeps other buttons that
  // contain the digit out.
  for (const key of amount) await phone.getByRole('button', { name: key, exact: true }).click()
  await phone.getByRole('button', { name: 'মোট ৳' }).click()
  await phone.getByRole('button', { name: 'নগদ গ্রহণ' }).click()
}

/** Signs in another owner, and returns the new token. */
async function signIn(page: Page, id: string) {
  const token = makeToken(7200)
  // Sets the id and the token in one step, so the module can't read the new id together with the
  // old token.
  await page.evaluate(
    owner => {
      window.host.answers.get_user_id = owner.id
      window.host.token = owner.token
    },
    { id, token },
  )
  return token
}

test('the next owner gets an empty counter, and sales are sent with the new token', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  const first = await page.evaluate(() => window.host.token)
  // The delay keeps the first sale unanswered while the owner changes.
  await backend.answer({ path: orders, delay: replyDelay })
  await sell(phone, '100')
  // The sale must have left with the first token before the next owner signs in, or the comparison
  // at the end would mean nothing.
  await expect.poll(async () => (await backend.requests(orders)).length).toBe(1)

  const next = await signIn(page, '7')
  await openModule('clear_db')
  await expect(phone.getByRole('button', { name: 'মোট ৳০' })).toBeVisible()
  await expect(openPages(phone)).toHaveCount(1)
  // Waits for the late reply to the first owner's sale. The checks below then show that it opens
  // no page and no message for the next owner.
  await expect.poll(async () => (await backend.requests(orders))[0]?.status).toBe(200)
  await expect(openPages(phone)).toHaveCount(1)
  await expect(phone.locator('.toast-host-message')).toHaveCount(0)

  await sell(phone, '200')
  await expect(phone.getByRole('heading', { name: 'বিক্রয় সম্পন্ন হয়েছে' })).toBeVisible()
  const tokens = (await backend.requests(orders)).map(({ headers }) => headers.authorization)
  // Orders are listed as they were sent: the first sale with the first token, the second with the
  // new one.
  expect(tokens).toEqual([`Bearer ${first}`, `Bearer ${next}`])
})

test('a new owner sees the first page of the online store and of the payments, opened only once', async ({
  page,
  openModule,
}) => {
  // Local storage belongs to a site's origin, so the page is loaded before the preference is
  // written.
  await page.goto('/')
  await page.evaluate(() =>
    localStorage.setItem('preferences/ledgrin_business/WEB_STORE_DASHBOARD_INITIATE', 'true'),
  )
  let phone = await openModule('to_web_store')
  await expect(phone.getByText('পাবলিশড পণ্য')).toBeVisible()
  await page.evaluate(() => window.host.leave())

  await signIn(page, '7')
  phone = await openModule('to_web_store')
  // The stored preference was true for the first owner, who got the dashboard. The new owner must
  // get the page for publishing a store instead.
  await expect(phone.getByRole('button', { name: 'স্টোর পাবলিশ করুন' })).toBeVisible()
  await expect(openPages(phone)).toHaveCount(1)
  await page.evaluate(() => window.host.leave())

  await signIn(page, '8')
  phone = await openModule('to_payment_system')
  await expect(openPages(phone).last()).toContainText('ডিজিটাল সেলস')
  await expect(openPages(phone)).toHaveCount(1)
  await pressBack(page)
  await expect.poll(() => page.evaluate(() => window.host.closed)).toBe(1)
})

test('after status 429, the module closes its pages and asks the host once to log the owner out', async ({
  page,
  openModule,
  backend,
}) => {
  // So many repetitions let parallel and repeated requests get the same status, which could each
  // lead to a logout.
  await backend.answer({ path: '*', status: 429, times: 1000 })
  const phone = await openModule('to_stock_list')
  await expect.poll(() => logouts(page)).toBe(1)
  await expect(openPages(phone)).toHaveCount(0)
  // Leaves a second for a further logout request to appear, since the poll above stops at the
  // first one.
  await page.waitForTimeout(1000)
  expect(await logouts(page)).toBe(1)
})

test('a new owner gets new screens without the call clear_db too, but none if the token is refused', async ({
  page,
  openModule,
  backend,
}) => {
  const phone = await openModule('to_pos')
  // Leaves an amount of 5 on the counter, which must be gone after the change of owner.
  await phone.getByRole('button', { name: '5', exact: true }).click()
  await signIn(page, '7')
  await openModule('to_stock_list')
  // The counter's page still lies below the stock list, but its total further down is ৳0, so it
  // was built anew.
  await expect(openPages(phone)).toHaveCount(2)
  await expect(phone.locator('.product-row').first()).toBeVisible()
  await expect(phone.locator('.counter-view-total')).toHaveText('মোট ৳০')

  // Changes the token alone; the id remains that of owner 7.
  await page.evaluate(() => {
    window.host.token = 'refused'
  })
  await openModule('to_pos_list')
  await expect(openPages(phone)).toHaveCount(0)
  expect(await logouts(page)).toBe(1)
  // The same owner returns with a valid token, and the module must work again without being
  // reloaded by the test.
  await signIn(page, '7')
  await openModule('to_pos_list')
  await expect(phone.locator('.product-row').first()).toBeVisible()
  await expect(openPages(phone)).toHaveCount(1)
  // One refresh request in the whole test: the refused token was tried once and not again after
  // the new sign-in.
  expect(await backend.requests('v3/token/refresh')).toHaveLength(1)
})
