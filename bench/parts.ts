import type { Frame, Page } from '@playwright/test'

/** Opens the parts of the module that are timed without a screen; `window.parts` in the frame holds them. */
export async function openParts(page: Page): Promise<Frame> {
  await page.evaluate(() => window.host.open('/bench/'))
  const frame = (await (await page.waitForSelector('iframe')).contentFrame())!
  await frame.waitForFunction(() => window.parts)
  return frame
}
