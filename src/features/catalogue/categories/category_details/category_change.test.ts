import { beforeEach, expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { InventoryApiRepository } from '../../data/inventory_api_repository'
import { CategoryChange } from './category_change'

const reply = { message: 'Successful', data: undefined }
const update = vi.spyOn(InventoryApiRepository.prototype, 'updateCategoryApiRequest')

beforeEach(() => {
  update.mockReset().mockResolvedValue(reply)
  ToastUtils.instance.toasts.value = []
})

it.each([
  ['', 1, 'The name field is required.'],
  ['জুতা', 1, 'Published for zavik'],
  ['জুতা', undefined, 'Published for zavik'],
])('refuses the name "%s" of a category published as %s', async (name, isPublishedForZavik, told) => {
  const change = new CategoryChange({ isOpen: true }, { id: 7, name, isPublishedForZavik }, () => {})
  expect(await change.send()).toBeUndefined()
  expect(ToastUtils.instance.toasts.value).toMatchObject([{ kind: 'warning', message: told }])
  expect(update).not.toHaveBeenCalled()
})

it('sends one change at a time, a name of blanks as it is typed', async () => {
  const change = new CategoryChange({ isOpen: true }, { id: 7, isPublishedForZavik: 0 }, () => {})
  change.name.value = ' '
  expect(await Promise.all([change.send(), change.send()])).toEqual([reply, undefined])
  const [[id, form]] = update.mock.calls as [[string, FormData]]
  expect([id, [...form]]).toEqual(['7', [['name', ' ']]])
})

it('brings a change into the lists whose page was left before the answer', async () => {
  const hear = vi.fn()
  EventBusUtils.getInstance().on(CategoryChangeEvent, hear)
  const page = { isOpen: true }
  const sending = new CategoryChange(page, { id: 7, name: 'জুতা', isPublishedForZavik: 0 }, () => {}).send()
  page.isOpen = false
  expect(await sending).toBeUndefined()
  expect(hear).toHaveBeenCalledOnce()
})
