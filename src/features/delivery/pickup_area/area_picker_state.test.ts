import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { AreaPickerState } from './area_picker_state'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
})

afterEach(() => {
  vi.useRealTimers()
})

it('searches the back-end’s names of the areas, and returns the chosen one', async () => {
  const data = [
    { name: 'Dhaka', display_name: 'ঢাকা' },
    { name: "Cox's Bazar", display_name: 'কক্সবাজার' },
  ]
  await backend.answer({ path: 'pos/v1/delivery/district', body: { districts: { data } } })
  const page = pageStack.push<string>(() => null)
  const state = new AreaPickerState(page, undefined)
  state.confirm()
  expect(page.isOpen).toBe(true)
  await state.areas.load()
  expect(state.selectedName.value).toBe('Dhaka')

  vi.useFakeTimers()
  state.startSearch()
  state.search('b')
  vi.advanceTimersByTime(499)
  state.search('BAZ')
  vi.advanceTimersByTime(499)
  expect(state.found.value).toHaveLength(2)
  vi.advanceTimersByTime(1)
  expect(state.found.value).toEqual([data[1]])
  // The first district is still selected, but the search hides it.
  state.confirm()
  expect(page.isOpen).toBe(true)
  state.select(data[1]!)
  // The selected district doesn't match the text that is typed next.
  state.search('dh')
  state.confirm()
  expect(page.isOpen).toBe(true)
  state.search('')
  vi.runAllTimers()
  expect(state.found.value).toHaveLength(2)
  pageStack.back()
  expect([page.isOpen, state.isSearching.value]).toEqual([true, false])
  state.confirm()
  expect(await page.result).toBe("Cox's Bazar")
})
