import type { Page } from '@playwright/test'
import { knownFailures } from '../../../src/common/api/known_failures'
import { Labels } from '../../../src/common/ui/labels'
import {
  type BackendControl,
  expect,
  moduleIn,
  openGallery,
  pressBack,
  replyDelay,
  setOnline,
  test,
} from '../sandbox'

interface End {
  /** The totals of the sales that have arrived, oldest first. */
  arrived: number[]
  /** The number of waiting sales. */
  waiting: number
  /** The totals that have arrived after a second attempt. By default only the first sale, of 100 taka. */
  inTheEnd?: number[]
}

interface Run {
  page: Page
  backend: BackendControl
}

const path = 'pos/v1/orders'
const sell = (page: Page, name: string) => gallery(page).getByRole('button', { name }).click()
const start = (page: Page) => gallery(page).getByRole('button', { name: 'সিঙ্ক করুন' }).click()
/** Checks the message that says why sales weren't sent, and that the dialog has closed. */
const reports = async (page: Page, text: string) => {
  await expect(gallery(page).locator('.toast-host-message')).toHaveText(text)
  await expect(gallery(page).getByRole('dialog')).toHaveCount(0)
}
const hasBeenSent = ({ backend }: Run) =>
  expect.poll(async () => (await backend.requests(path)).length).toBeGreaterThan(0)

const faults: [what: string, happens: (run: Run) => Promise<unknown>, end: End][] = [
  [
    'there is no network',
    async ({ page }) => {
      await setOnline(page, false)
      await start(page)
      await reports(page, 'No Internet Found!')
    },
    { arrived: [], waiting: 1 },
  ],
  ...[
    [500, undefined, '৳১০০: Server Error!'],
    [429, undefined, 'An Error Has Occurred!'],
    [400, { message: { skus: ['wrong'] } }, '৳১০০: An Error Has Occurred!'],
    [422, { message: 'পণ্যটি আর নেই' }, '৳১০০: পণ্যটি আর নেই'],
  ].map(([status, body, text]): (typeof faults)[number] => [
    `the reply has status ${status}`,
    async ({ page, backend }) => {
      await backend.answer({ path, status: Number(status), body })
      await start(page)
      await reports(page, String(text))
    },
    { arrived: [], waiting: 1 },
  ]),
  [
    'the module is closed before the sale is sent',
    ({ page }) =>
      // Both in one task. Otherwise the attempt may be stored already, and the next one waits for its order.
      gallery(page)
        .getByRole('button', { name: 'সিঙ্ক করুন' })
        .evaluate((button: HTMLElement) => {
          button.click()
          parent.host.leave()
        }),
    { arrived: [], waiting: 1 },
  ],
  [
    'the module is closed before the reply comes',
    async run => {
      await run.backend.answer({ path, delay: replyDelay })
      await start(run.page)
      await hasBeenSent(run)
      await run.page.evaluate(() => window.host.leave())
    },
    { arrived: [100], waiting: 1 },
  ],
  [
    'the reply does not come in time',
    async run => {
      await run.backend.answer({ path, delay: 20_000 })
      await start(run.page)
      await hasBeenSent(run)
      await run.page.clock.fastForward(50_000)
      await reports(run.page, knownFailures.unknownAttempt)
    },
    { arrived: [100], waiting: 1 },
  ],
  [
    'the reply is lost',
    async run => {
      await run.backend.answer({ path, isLost: true })
      await start(run.page)
      await reports(run.page, 'An Error Has Occurred!')
    },
    { arrived: [100], waiting: 1 },
  ],
  [
    'sending is started again while it is running',
    async run => {
      await run.backend.answer({ path, delay: replyDelay })
      await start(run.page)
      await hasBeenSent(run)
      await pressBack(run.page)
      await offer(run.page)
      await start(run.page)
      await isDone(run.page)
    },
    { arrived: [100], waiting: 0 },
  ],
  [
    'sending is also started in a second window',
    async run => {
      const other = await run.page.context().newPage()
      await openGallery(other, 'Offline sales')
      await offer(other)
      await run.backend.answer({ path, delay: replyDelay })
      await start(run.page)
      await hasBeenSent(run)
      await start(other)
      await isDone(other)
    },
    { arrived: [100], waiting: 0 },
  ],
  [
    'the owner signs out before the reply comes',
    async run => {
      await run.backend.answer({ path, delay: replyDelay })
      await start(run.page)
      await hasBeenSent(run)
      await pressBack(run.page)
      await gallery(run.page).getByRole('button', { name: 'the owner leaves' }).click()
      await expect.poll(() => end(run.page)).toMatchObject({ waiting: 0 })
    },
    { arrived: [100], waiting: 0 },
  ],
  [
    'another owner signs in just before the sale is sent',
    async ({ page }) => {
      await page.evaluate(() => {
        const { answers, token } = window.host
        answers.get_jwt = () => {
          answers.get_user_id = '7'
          return token
        }
      })
      await start(page)
      await expect(gallery(page).getByRole('dialog')).toHaveCount(0)
      await expect(gallery(page).locator('.toast-host-message')).toHaveCount(0)
    },
    { arrived: [], waiting: 1 },
  ],
  [
    'the phone is too full to remove the sent sale from the queue',
    async run => {
      await run.page.frames()[1]!.evaluate(() => {
        const { prototype } = IDBObjectStore
        const remove = prototype.delete
        prototype.delete = () => {
          prototype.delete = remove
          throw new DOMException('full', 'QuotaExceededError')
        }
      })
      await start(run.page)
      await reports(run.page, 'An Error Has Occurred!')
      await offer(run.page)
      await start(run.page)
      await isDone(run.page)
    },
    { arrived: [100], waiting: 0 },
  ],
  [
    'the browser has deleted the database',
    async ({ page }) => {
      const browser = await page.context().newCDPSession(page)
      const { origin } = new URL(page.url())
      await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' })
      await start(page)
      await isDone(page)
    },
    { arrived: [100], waiting: 0 },
  ],
  [
    'the stored sale is damaged',
    async ({ page }) => {
      await page.evaluate(
        () =>
          new Promise(resolve => {
            const opening = indexedDB.open('ledgrin_pos')
            opening.onsuccess = () => {
              const writing = opening.result.transaction('sales', 'readwrite')
              writing.objectStore('sales').openCursor().onsuccess = event => {
                const cursor = (event.target as IDBRequest<IDBCursorWithValue>).result
                cursor.update({ ...cursor.value, sale: {} })
              }
              writing.oncomplete = resolve
            }
          }),
      )
      await start(page)
      await reports(page, 'An Error Has Occurred!')
    },
    { arrived: [], waiting: 1, inTheEnd: [] },
  ],
  [
    'the back-end refuses a newer sale',
    async ({ page, backend }) => {
      await pressBack(page)
      await sell(page, 'sell for 200 taka, 50 paid')
      await offer(page)
      await backend.answer({ path, body: { code: 422, message: 'পণ্যটি আর নেই' } })
      await start(page)
      await reports(page, '৳২০০: পণ্যটি আর নেই')
    },
    { arrived: [100], waiting: 1, inTheEnd: [100, 200] },
  ],
  [
    'another sale is queued while the first is being sent',
    async run => {
      await run.backend.answer({ path, delay: replyDelay })
      await start(run.page)
      await hasBeenSent(run)
      await pressBack(run.page)
      await sell(run.page, 'sell for 200 taka, 50 paid')
      for (const waiting of [2, 1]) await expect.poll(() => waitingSales(run.page)).toBe(waiting)
    },
    { arrived: [100], waiting: 1, inTheEnd: [100, 200] },
  ],
]

for (const [what, happens, { inTheEnd = [100], ...expected }] of faults) {
  test(`no waiting sale is lost or sent twice: ${what}`, async ({ page, backend }) => {
    await page.clock.install()
    await openGallery(page, 'Offline sales')
    await sell(page, 'sell for 100 taka, paid')
    await offer(page)
    await happens({ page, backend })
    expect(await end(page)).toEqual(expected)
    if (expected.waiting === 0) return
    await openGallery(page, 'Offline sales')
    await offer(page)
    await start(page)
    await expect.poll(() => end(page)).toEqual({ arrived: inTheEnd, waiting: inTheEnd.length ? 0 : 1 })
  })
}

test('waiting sales are sent newest first with their paid amounts, and a dialog shows the progress', async ({
  page,
  backend,
}) => {
  await openGallery(page, 'Offline sales')
  for (const name of ['sell for 100 taka, paid', 'sell for 200 taka, 50 paid', 'sell for 100 taka, paid']) {
    await sell(page, name)
  }
  await offer(page)
  const dialog = gallery(page).getByRole('dialog')
  await expect(dialog).toHaveAccessibleName('আপনার ৩ টি অফলাইন অর্ডার রয়েছে।')
  await backend.answer({ path, delay: 1000, times: 3 })
  // The page itself reads the percentages, since a busy machine could look too late.
  const percentages = dialog.evaluate(async element => {
    const shown = new Set<string>()
    while (!element.textContent!.includes('সফল')) {
      for (const percentage of element.textContent!.match(/[০-৯]+%/) ?? []) shown.add(percentage)
      await new Promise(requestAnimationFrame)
    }
    return [...shown]
  })
  await start(page)
  expect((await percentages).slice(0, 3)).toEqual(['০%', '৩৩%', '৬৬%'])
  await isDone(page)
  await expect(dialog.getByRole('heading')).toHaveText('আপনার ৩ অফলাইন অর্ডার সফল ভাবে সিঙ্ক হয়েছে।')
  const sent = await backend.requests(path)
  expect(sent.map(({ fields }) => new Map(fields).get('paid_amount'))).toEqual(['100.0', '50.0', '100.0'])
  expect(await end(page)).toEqual({ arrived: [100, 200, 100], waiting: 0 })
  await dialog.getByRole('button', { name: Labels.close }).click()
  await offer(page, 0)
})

const gallery = moduleIn

async function offer(page: Page, dialogs = 1) {
  await gallery(page).getByRole('button', { name: 'WaitingSalesOffer' }).click()
  await expect(gallery(page).getByRole('dialog')).toHaveCount(dialogs)
}

function isDone(page: Page) {
  return expect(gallery(page).getByRole('dialog')).toContainText('সফল ভাবে সিঙ্ক হয়েছে')
}

/** Returns the sales after a test. Ids up to 40 belong to the orders that the simulated shop starts with. */
async function end(page: Page): Promise<End> {
  const arrived = await page.evaluate(async () => {
    const totals: number[] = []
    const headers = { authorization: `Bearer ${window.host.token}` }
    for (let id = 41; ; id++) {
      const reply = await fetch(`/api/dev/pos/v1/orders/${id}`, { headers })
      if (!reply.ok) return totals
      totals.push((await reply.json()).order.price.discounted_price)
    }
  })
  return { arrived, waiting: await waitingSales(page) }
}

function waitingSales(page: Page): Promise<number> {
  return page.evaluate(
    () =>
      new Promise(resolve => {
        const opening = indexedDB.open('ledgrin_pos')
        opening.onsuccess = () => {
          const counting = opening.result.transaction('sales').objectStore('sales').count()
          counting.onsuccess = () => resolve(counting.result)
        }
      }),
  )
}
