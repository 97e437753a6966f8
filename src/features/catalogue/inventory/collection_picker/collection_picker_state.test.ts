import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { pageStack } from '../../../../app/page_stack'
import type { CachedRecords } from '../../../../local_database/local_database'
import { cachedProducts } from '../../data/cached_catalogue'
import { Product } from '../../data/product'
import { CollectionPickerState } from './collection_picker_state'

const cachedWith = (...ids: number[]): CachedRecords<Product> => ({
  records: ids.map(id => Object.assign(new Product(), { id })),
  preferences: {},
})

it('saves as soon as all products of the collection have been loaded', async () => {
  let show = (_: CachedRecords<Product>) => {}
  vi.spyOn(cachedProducts, 'load').mockImplementation(given => {
    show = given
    return new Promise(() => {})
  })
  const page = pageStack.push<Product[]>(() => null)
  const state = new CollectionPickerState(page, [1, 9])
  show({ ...cachedWith(1, 2), isPartial: true })
  const saved = state.save()
  await new Promise(resolve => setTimeout(resolve))
  expect(page.isOpen).toBe(true)
  show(cachedWith(1, 2, 9))
  await saved
  expect((await page.result)?.map(({ id }) => id)).toEqual([1, 9])
})

it('keeps the choice when the owner returns to the module', async () => {
  const load = vi.spyOn(cachedProducts, 'load').mockResolvedValue(cachedWith(1, 2))
  const state = new CollectionPickerState(
    pageStack.push<Product[]>(() => null),
    [1],
  )
  state.toggle(cachedWith(2).records[0]!)
  load.mockClear()
  document.dispatchEvent(new Event('visibilitychange'))
  expect(load).toHaveBeenCalled()
  expect([...state.chosenIds.value]).toEqual([1, 2])
  state.dispose()
})
