import { gzipSync } from 'node:zlib'
import type { Response } from '@playwright/test'
import { expect, test } from '../sandbox'

test('the first screen of the counter loads little code', async ({ page, openModule }) => {
  const files: Response[] = []
  page.on('response', response => {
    if (/\/module\/.*\.(js|css)$/.test(response.url())) files.push(response)
  })
  // Waits for the tabs, not for a product: on a busy machine, the code of the next screens may load before
  // the first product.
  await (await openModule('to_pos_list')).locator('.counter-view-tabs').waitFor()
  const loaded = await Promise.all(
    files.map(async file => ({ url: file.url(), KiB: gzipSync(await file.body()).length / 1024 })),
  )
  const size = loaded.reduce((sum, { KiB }) => sum + KiB, 0)
  expect(size, JSON.stringify(loaded)).toBeLessThan(60)
  // On a slow phone, many small files take longer to load than the code in them.
  expect(loaded.length).toBeLessThan(8)
})
