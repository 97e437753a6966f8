import { gzipSync } from 'node:zlib'
import type { Response } from '@playwright/test'
import { expect, test } from '../sandbox'

test('little code comes before the first sale screen', async ({ page, openModule }) => {
  const files: Response[] = []
  page.on('response', response => {
    if (/\/module\/.*\.(js|css)$/.test(response.url())) files.push(response)
  })
  // On a busy machine the first product may come later than what is fetched for the next screens.
  await (await openModule('to_pos_list')).locator('.counter-view-tabs').waitFor()
  const loaded = await Promise.all(
    files.map(async file => ({ url: file.url(), KiB: gzipSync(await file.body()).length / 1024 })),
  )
  const size = loaded.reduce((sum, { KiB }) => sum + KiB, 0)
  expect(size, JSON.stringify(loaded)).toBeLessThan(60)
  // A file for each piece that screens share would cost a slow phone more than its code.
  expect(loaded.length).toBeLessThan(8)
})
