import { button, expect, openGallery, pressBack, test } from '../sandbox'

test('a paged list loads more rows near its end or on a pull, and keeps the visible rows in place', async ({
  page,
}) => {
  const gallery = await openGallery(page, 'Paged lists')
  const rows = gallery.locator('.gallery-sale')
  await button(gallery, 'Next page near the end').click()
  await expect(rows).toHaveCount(30)
  await pressBack(page)

  await button(gallery, 'Next page on a pull').click()
  await expect(rows).toHaveCount(15)
  const list = gallery.locator('.paged-list')
  const moved = await list.evaluate(async scroller => {
    const sales = scroller.getElementsByClassName('gallery-sale')
    const last = sales[14]!
    scroller.scrollTop = scroller.scrollHeight
    const { top } = last.getBoundingClientRect()
    while (sales.length < 30) await new Promise(requestAnimationFrame)
    return last.getBoundingClientRect().top - top
  })
  expect(moved).toBe(0)
  // The sales of this day are on two pages, but have only one heading.
  await expect(gallery.getByRole('heading', { name: 'Day 427' })).toHaveCount(1)

  await list.hover()
  // A busy browser ignores the wheel until it has laid out the new rows.
  await expect(async () => {
    await page.mouse.wheel(0, 5000)
    await expect(gallery.getByText('The third page failed')).toBeVisible({ timeout: 1500 })
  }).toPass()
  await expect(rows).toHaveCount(30)
  const { x, y } = (await list.boundingBox())!
  const thumb = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', height: number) =>
    thumb.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + 100, y: y + height }],
    })
  await touch('touchStart', 300)
  await touch('touchMove', 200)
  await touch('touchEnd', 200)
  await expect(rows).toHaveCount(45)
})

test('a page can be left while its list is still scrolling', async ({ openModule }) => {
  const roads = [
    { method: 'to_history_list', opener: '.order-channels-card', list: '.paged-list' },
    { method: 'to_pos', opener: '[aria-label=কাস্টমার]', list: '.windowed-list' },
  ]
  for (const { method, opener, list } of roads) {
    const module = await openModule(method)
    await module.locator(opener).first().click()
    const top = module.locator('.page-frame:not(.covered)')
    await expect(top.locator(`${list} li`).nth(3)).toBeVisible()
    // Scrolls and leaves in one step, so that the scroll event comes after the page has closed.
    await top.evaluate(async (frame, rolling) => {
      frame.querySelector(rolling)!.scrollTop = 40
      frame.querySelector<HTMLElement>('.page-back')!.click()
      for (let frames = 0; frames < 3; frames += 1) await new Promise(requestAnimationFrame)
    }, list)
    await expect(module.locator(list)).toHaveCount(0)
  }
})
