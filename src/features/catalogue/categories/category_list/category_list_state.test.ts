import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { pageStack } from '../../../../app/page_stack'
import { ApiFailure } from '../../../../common/api/api_failure'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { cachedCategories } from '../../data/cached_catalogue'
import type { Category } from '../../data/category'
import { CategoryListState } from './category_list_state'

const cached = { records: [{ id: 1 }], preferences: {} }
const changed = { records: [{ id: 2 }, { id: 1 }], preferences: {} }

it('sends an event for the stored and for the updated categories, but not for a failed update', async () => {
  const logEvent = vi.spyOn(CommonEventUtil, 'logEvent').mockResolvedValue()
  vi.spyOn(cachedCategories, 'load')
    .mockImplementationOnce(async show => {
      show(cached)
      return changed
    })
    .mockRejectedValueOnce(new ApiFailure('Server Error!'))
  const { categories } = new CategoryListState({ isOpen: true }, 'home_page')
  await categories.load()
  await categories.load()
  expect(categories.value.value).toBe(changed)
  const event = ['view_product_category_list', 'home_page', 'category_list']
  expect(logEvent.mock.calls).toEqual([
    [...event, { total_category: '1' }],
    [...event, { total_category: '2' }],
  ])
})

it('hides the old record of a changed category until the list has been updated', async () => {
  const shown: unknown[] = []
  vi.spyOn(cachedCategories, 'load').mockImplementation(async show => {
    show(cached)
    return changed
  })
  const { categories, openDetails } = new CategoryListState({ isOpen: true }, 'home_page')
  await categories.load()
  categories.value.subscribe(value => shown.push(value))
  const change = openDetails({ id: 2 })
  pageStack.top.value!.close(true)
  await change
  expect(shown).toEqual([changed, undefined, changed])
})

it.each([
  ['reloads a list that was loaded in the meantime', Promise.resolve(cached), 1],
  ['reloads a list that is still loading', new Promise<typeof cached>(() => {}), 1],
  ['keeps a list that was loaded before', undefined, 0],
])('after a sub-category was added, %s', async (_, answer, questions) => {
  const category: Category = { id: 1 }
  const load = vi.spyOn(cachedCategories, 'load').mockResolvedValue({ ...cached, records: [category] })
  const { categories, openDetails } = new CategoryListState({ isOpen: true }, 'home_page')
  await categories.load()
  const change = openDetails(category)
  if (answer) {
    load.mockReturnValueOnce(answer)
    void categories.load()
    await new Promise(resolve => setTimeout(resolve))
  }
  category.subCategories = [{ id: 5 }]
  load.mockClear()
  pageStack.top.value!.close(false)
  await change
  expect(load).toHaveBeenCalledTimes(questions)
})
