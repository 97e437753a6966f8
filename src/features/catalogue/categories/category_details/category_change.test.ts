import { beforeEach, expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { CategoryRepository } from '../../data/category_repository'
import { CategoryChange } from './category_change'

const saved = { id: 7 }
const update = vi.spyOn(CategoryRepository.prototype, 'changeCategory')

beforeEach(() => {
  update.mockReset().mockResolvedValue(saved)
  toasts.toasts.value = []
})

it.each([
  ['', 1, 'The name field is required.'],
  ['জুতা', 1, 'Published for zavik'],
  ['জুতা', undefined, 'Published for zavik'],
])('refuses the name "%s" if isPublishedForZavik is %s', async (name, isPublishedForZavik, told) => {
  const change = new CategoryChange({ id: 7, name, isPublishedForZavik }, () => {})
  expect(await change.send()).toBeUndefined()
  expect(toasts.toasts.value).toMatchObject([{ kind: 'warning', message: told }])
  expect(update).not.toHaveBeenCalled()
})

it('sends one change at a time, and accepts a name of blanks', async () => {
  const change = new CategoryChange({ id: 7, isPublishedForZavik: 0 }, () => {})
  change.name.value = ' '
  expect(await Promise.all([change.send(), change.send()])).toEqual([saved, undefined])
  expect(update.mock.calls).toEqual([[{ name: ' ' }, '7']])
})
