import { expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import { followBook } from './book_version'
import { openInventoryDialog } from './inventory_dialog'

vi.mock('../../../app/open_screen')

it.each([
  ['old', 'new', ['StockView']],
  ['new', 'new', ['AddProductView']],
  ['old', 'New', ['inventory_list']],
  ['new', undefined, ['add_inventory']],
  [undefined, 'new', []],
])('leads to the shelves that the shop has: %s, %s', async (chosen, migration, opened) => {
  vi.mocked(openScreen).mockClear()
  Object.assign(phone, { messages: [], answers: { check_pos_migration: migration } })
  const leading = openInventoryDialog()
  pageStack.top.value?.close(chosen)
  await leading
  const asked = phone.messages.map(([name]) => name).filter(name => name !== 'check_pos_migration')
  expect([...vi.mocked(openScreen).mock.calls.map(([name]) => name), ...asked]).toEqual(opened)
})

it('lets the book load anew once the shelves are left, since stock may have been bought there', async () => {
  phone.answers = { check_pos_migration: 'new' }
  vi.mocked(openScreen).mockImplementation(() => pageStack.push(() => null) as never)
  const loadAnew = vi.fn()
  followBook(
    pageStack.push(() => null),
    loadAnew,
  )
  const leading = openInventoryDialog()
  pageStack.top.value?.close('old')
  await leading
  expect(loadAnew).not.toHaveBeenCalled()
  pageStack.back()
  expect(loadAnew).toHaveBeenCalledOnce()
})

it('opens nothing behind the back of an owner who has left', async () => {
  vi.mocked(openScreen).mockClear()
  phone.answers = { check_pos_migration: 'new' }
  const page = pageStack.push(() => null)
  const leading = openInventoryDialog()
  pageStack.top.value?.close('new')
  await Promise.resolve()
  page.close()
  await leading
  expect(openScreen).not.toHaveBeenCalled()
})
