import type { Frame, Page } from '@playwright/test'

/** Opens the page in which parts of the module are timed. The returned frame has them in `window.parts`. */
export async function openParts(page: Page): Promise<Frame> {
  await page.evaluate(() => window.host.open('/bench/'))
  const frame = (await (await page.waitForSelector('iframe')).contentFrame())!
  await frame.waitForFunction(() => window.parts)
  return frame
}
