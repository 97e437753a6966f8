import { test as base, expect, type FrameLocator, type Locator, type Page } from '@playwright/test'
import { preview } from 'vite'
import type { LoggedRequest } from '../../sandbox/backend/backend'
import type { PreparedAnswer } from '../../sandbox/backend/prepared_answers'
import type { ResetOptions } from '../../sandbox/backend/shop'
import type { Line } from '../../sandbox/devices/network'
import type { Host } from '../../sandbox/host/host'

export { expect }

/**
 * The back-end is told to take so many milliseconds where something else has to happen before it answers, on a busy
 * machine too.
 */
export const longEnough = 4000

declare global {
  interface Window {
    host: Host
  }
}

interface Fixtures {
  /** The back-end behind this test's page: fresh data at its start. */
  backend: BackendControl
  /** Opens the module on a host method and gives its frame. */
  openModule(method: string): Promise<FrameLocator>
}

/** Each worker has a server of its own, each test a fresh shop and an empty phone. */
export const test = base.extend<Fixtures, { address: string }>({
  address: [
    async ({}, use) => {
      const server = await preview({ preview: { port: 0 }, logLevel: 'error' })
      await use(server.resolvedUrls!.local[0]!)
      await server.close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  /** Whatever a journey is about, nothing fails unseen on the way. */
  page: async ({ page }, use) => {
    const errors: string[] = []
    page.on('pageerror', ({ message }) => errors.push(message))
    await use(page)
    expect(errors).toEqual([])
  },
  backend: [
    async ({ address }, use) => {
      const backend = new BackendControl(address)
      await backend.reset()
      await use(backend)
    },
    { auto: true },
  ],
  openModule: ({ page }, use) =>
    use(async method => {
      if (!page.url().startsWith('http')) await page.goto('/')
      await page.evaluate(called => window.host.call(called), method)
      return moduleIn(page)
    }),
})

/** Not the one that was left just now. */
export function moduleIn(page: Page): FrameLocator {
  return page.frameLocator('iframe:not([hidden])')
}

/** The phone's back key. */
export function pressBack(page: Page) {
  return page.evaluate(() => window.host.back())
}

/** Leaves the module's last page, and waits for the host's own screen. */
export async function leaveModule(page: Page) {
  await pressBack(page)
  await expect(page.locator('iframe')).toHaveCount(0)
}

/** What the module has told the host last. A page that is left may still ask what a request needs. */
export function lastNews(page: Page) {
  return page.evaluate(() => {
    const news = window.host.log.filter(({ method }) => !/^get_|^to_user_agent$/.test(method))
    return news.at(-1)?.method
  })
}

/** Leaves a form in which something was typed. */
export async function leaveForm(page: Page) {
  await pressBack(page)
  await tap(moduleIn(page), 'জি, আমি নিশ্চিত')
}

export function goOnline(page: Page, isOnline: boolean) {
  const line: Line = isOnline ? 'works' : 'none'
  return page.evaluate(given => {
    window.host.line = given
  }, line)
}

/** From now on the host answers these messages so. */
export function hostAnswers(page: Page, answers: Record<string, string | null>) {
  return page.evaluate(given => {
    Object.assign(window.host.answers, given)
  }, answers)
}

/** The shared pieces, in the phone, with one of their sections open. */
export async function openGallery(page: Page, section: string): Promise<FrameLocator> {
  await page.goto('/')
  await page.getByRole('button', { name: 'Gallery of pieces' }).click()
  const gallery = moduleIn(page)
  await gallery.getByText(section, { exact: true }).click()
  return gallery
}

export function button(module: FrameLocator, name: string) {
  return module.getByRole('button', { name, exact: true })
}

export function tap(module: FrameLocator, name: string) {
  return button(module, name).click()
}

/** Once the dialog takes taps at all. */
export async function tapBeside(dialog: Locator) {
  await dialog.click({ trial: true })
  await dialog.click({ position: { x: 100, y: -10 }, force: true })
}

/** The pages above the module's empty first one. */
export function pagesOver(module: FrameLocator) {
  return module.locator('.page-frame:not([data-page=home])')
}

/** In the page on top: the one below stays in sight for a moment. */
export function shown(module: FrameLocator, selector: string) {
  return module.locator(`.page-frame:not(.covered) ${selector}`)
}

/** The row of a product in any list. */
export function productRow(module: FrameLocator, name: string) {
  return module.locator('.product-row', { hasText: name })
}

/** The newest toast has this text. */
export function saying(module: FrameLocator, text: string) {
  return expect(module.locator('.toast-host-message').last()).toHaveText(text)
}

export class BackendControl {
  constructor(private readonly address: string) {}

  reset = (options: ResetOptions = {}) => this.#send('POST', 'reset', options)
  /** The next matching requests get this answer. */
  answer = (answer: PreparedAnswer) => this.#send('POST', 'answers', answer)

  /** Every request so far, oldest first; with a path, those to that path, as in `pos/v1/products`. */
  async requests(path?: string): Promise<LoggedRequest[]> {
    const all = (await (await this.#send('GET', 'requests')).json()) as LoggedRequest[]
    return path ? all.filter(request => request.path.replace(/^\/\w+\/\w+\/+/, '') === path) : all
  }

  async #send(method: string, name: string, body?: object) {
    const response = await fetch(`${this.address}control/${name}`, {
      method,
      body: body && JSON.stringify(body),
    })
    if (!response.ok) throw new Error(await response.text())
    return response
  }
}
