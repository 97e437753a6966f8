import { longestBlock, slowThumb } from './blocks'
import { median, test } from './compare'

const rounds = 5

test('measures the longest freeze of a paged list with thousands of rows', async ({ page }) => {
  await page.goto('/gallery/#paged_lists')
  await page.getByRole('button', { name: 'Next page near the end' }).click()
  await page.locator('.paged-list').evaluate(scrollUntilRows, 2700)
  const flick = await slowThumb(page)
  const blocks: number[] = []
  for (let round = 0; round < rounds; round++) {
    const scroll = async () => {
      for (const distance of [-1500, 1500, -1500, -1500]) await flick(distance)
    }
    blocks.push(await longestBlock(page.mainFrame(), scroll))
  }
  const rows = await page.locator('.gallery-sale').count()
  console.log(
    `longest block while ${rows} rows scroll and pages join them: ${median(blocks)} ms, aim none over 50 ms`,
  )
})

async function scrollUntilRows(list: Element, count: number) {
  while (list.getElementsByTagName('li').length < count) {
    // One page of this list fails at first. Scrolling to the very end of the list requests it again.
    for (const gap of [1, 0]) {
      list.scrollTop = list.scrollHeight - list.clientHeight - gap * 50
      await new Promise(requestAnimationFrame)
    }
  }
}
