import { test as base, expect, type FrameLocator, type Locator, type Page } from '@playwright/test'
import { preview } from 'vite'
import type { LoggedRequest } from '../../sandbox/backend/backend'
import type { PreparedAnswer } from '../../sandbox/backend/prepared_answers'
import type { ResetOptions } from '../../sandbox/backend/shop'
import type { Line } from '../../sandbox/devices/network'
import type { Host } from '../../sandbox/host/host'

export { expect }

/** Milliseconds to delay a reply so that, even on a busy machine, a test can do something before it comes. */
export const replyDelay = 4000

declare global {
  interface Window {
    host: Host
  }
}

interface Fixtures {
  /** Controls the simulated back-end, which starts each test with new data. */
  backend: BackendControl
  /** Calls a method of the module, as the host does, and returns the module's frame. */
  openModule(method: string): Promise<FrameLocator>
}

/** The `test` of all journeys. Each worker has its own server, each test a new shop and an empty phone. */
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
  /** Fails the test if an uncaught error occurs on the page. */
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

/** Returns the module's frame. The frame of a module that has just closed is hidden, and ignored here. */
export function moduleIn(page: Page): FrameLocator {
  return page.frameLocator('iframe:not([hidden])')
}

/** Presses the phone's back key. */
export function pressBack(page: Page) {
  return page.evaluate(() => window.host.back())
}

/** Leaves the last open page of the module, and waits until the host's own screen is shown. */
export async function leaveModule(page: Page) {
  await pressBack(page)
  await expect(page.locator('iframe')).toHaveCount(0)
}

/**
 * Returns the name of the last message to the host. Ignores questions, since a closed page may still ask for
 * data that a request needs.
 */
export function lastMessage(page: Page) {
  return page.evaluate(() => {
    const news = window.host.log.filter(({ method }) => !/^get_|^to_user_agent$/.test(method))
    return news.at(-1)?.method
  })
}

/** Leaves a changed form, and confirms that the changes are discarded. */
export async function leaveForm(page: Page) {
  await pressBack(page)
  await tap(moduleIn(page), 'জি, আমি নিশ্চিত')
}

export function setOnline(page: Page, isOnline: boolean) {
  const line: Line = isOnline ? 'works' : 'none'
  return page.evaluate(given => {
    window.host.line = given
  }, line)
}

/** Sets the host's answers by message name. */
export function hostAnswers(page: Page, answers: Record<string, string | null>) {
  return page.evaluate(given => {
    Object.assign(window.host.answers, given)
  }, answers)
}

/** Opens a section of the gallery of pieces on the simulated phone. */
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

/** Taps a page's main button once it is green. While the page loads, it is grey and ignores taps. */
export function tapWhenGreen(module: FrameLocator, name: string) {
  return button(module, name).and(module.locator('.green-button:not(.idle)')).click()
}

/** Taps outside a dialog, as soon as the dialog accepts taps. */
export async function tapOutside(dialog: Locator) {
  await dialog.click({ trial: true })
  await dialog.click({ position: { x: 100, y: -10 }, force: true })
}

/** Returns the pages above the module's empty first page. */
export function openPages(module: FrameLocator) {
  return module.locator('.page-frame:not([data-page=home])')
}

/** Finds elements on the top page only, since the page below stays visible for a moment. */
export function onTopPage(module: FrameLocator, selector: string) {
  return module.locator(`.page-frame:not(.covered) ${selector}`)
}

/** Returns the row of a product in any list. */
export function productRow(module: FrameLocator, name: string) {
  return module.locator('.product-row', { hasText: name })
}

/** Checks the text of the newest toast. */
export function expectToast(module: FrameLocator, text: string) {
  return expect(module.locator('.toast-host-message').last()).toHaveText(text)
}

export class BackendControl {
  constructor(private readonly address: string) {}

  reset = (options: ResetOptions = {}) => this.#send('POST', 'reset', options)
  /** Prepares the answer to the next matching requests. */
  answer = (answer: PreparedAnswer) => this.#send('POST', 'answers', answer)

  /** Returns all requests so far, oldest first, or only those to a path such as `pos/v1/products`. */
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
