import { test as base, type FrameLocator, type Page } from '@playwright/test'
import { preview } from 'vite'
import type { LoggedRequest } from '../../sandbox/backend/backend'
import type { PreparedAnswer } from '../../sandbox/backend/prepared_answers'
import type { ResetOptions } from '../../sandbox/backend/shop'
import type { Host } from '../../sandbox/host/host'

export { expect } from '@playwright/test'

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

export function moduleIn(page: Page): FrameLocator {
  return page.frameLocator('iframe')
}

/** The phone's back key. */
export function pressBack(page: Page) {
  return page.evaluate(() => window.host.back())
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
