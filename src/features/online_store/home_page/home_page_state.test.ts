import { expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { StoreRepository } from '../data/store_repository'
import { HomePageState } from './home_page_state'

const backEnd = StoreRepository.prototype
const save = vi.spyOn(backEnd, 'saveHomePage').mockResolvedValue()
vi.spyOn(backEnd, 'getWebLink').mockResolvedValue(undefined)

const opened = async () => {
  const state = new HomePageState(pageStack.push(() => null))
  await state.homePage.load()
  return state
}

it('saves the banners first, then the sections in the order on the page', async () => {
  vi.spyOn(backEnd, 'getHomePage').mockResolvedValue([
    { type: 'category', typeId: 5, name: 'চা' },
    { type: 'slider', typeId: 1 },
    { type: 'collection', typeId: 3 },
    { type: 'new_arrival' },
    { type: 'slider' },
  ])
  const state = await opened()
  state.move(0, 2)
  state.move(1, 0)
  state.remove(state.homePage.value.value!.sections[1]!)
  await state.save()
  expect(save).toHaveBeenCalledExactlyOnceWith(
    '{"homepage":[{"type":"slider"},{"type":"new_arrival"},{"type":"category","type_id":5}]}',
  )
})

it('saves nothing if the home page could not be loaded', async () => {
  save.mockClear()
  vi.spyOn(backEnd, 'getHomePage').mockRejectedValue(new ApiFailure('Server Error!'))
  const state = await opened()
  await state.save()
  expect(save).not.toHaveBeenCalled()
})
