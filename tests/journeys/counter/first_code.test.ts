import { gzipSync } from 'node:zlib'
import { expect, test } from '../sandbox'

test('little code comes before the first sale screen', async ({ page, openModule }) => {
  const files: Promise<[name: string, KiB: number]>[] = []
  page.on('response', response => {
    const name = /\/module\/(.*\.(js|css))$/.exec(response.url())?.[1]
    if (name) files.push(response.body().then(code => [name, gzipSync(code).length / 1024]))
  })
  await (await openModule('to_pos_list')).locator('.product-row').first().waitFor()
  const loaded = await Promise.all(files)
  const size = loaded.reduce((sum, [, KiB]) => sum + KiB, 0)
  expect(size, JSON.stringify(loaded)).toBeLessThan(60)
  // A file for each piece that screens share would cost a slow phone more than its code.
  expect(loaded.length).toBeLessThan(8)
})
