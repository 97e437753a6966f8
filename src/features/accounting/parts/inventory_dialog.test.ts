import { expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import { reloadOnBookChange } from './book_version'
import { openInventoryDialog } from './inventory_dialog'

vi.mock('../../../app/open_screen')

it.each([
  ['old', 'new', ['StockView']],
  ['new', 'new', ['AddProductView']],
  ['old', 'New', ['inventory_list']],
  ['new', undefined, ['add_inventory']],
  [undefined, 'new', []],
])('opens the stock screen of the module or the host: %s, %s', async (chosen, migration, opened) => {
  vi.mocked(openScreen).mockClear()
  Object.assign(phone, { messages: [], answers: { check_pos_migration: migration } })
  const leading = openInventoryDialog()
  pageStack.top.value?.close(chosen)
  await leading
  const asked = phone.messages.map(([name]) => name).filter(name => name !== 'check_pos_migration')
  expect([...vi.mocked(openScreen).mock.calls.map(([name]) => name), ...asked]).toEqual(opened)
})

it('reloads the books when the stock screen closes, since stock may have been bought there', async () => {
  phone.answers = { check_pos_migration: 'new' }
  vi.mocked(openScreen).mockImplementation(() => pageStack.push(() => null) as never)
  const reload = vi.fn()
  reloadOnBookChange(
    pageStack.push(() => null),
    reload,
  )
  const leading = openInventoryDialog()
  pageStack.top.value?.close('old')
  await leading
  expect(reload).not.toHaveBeenCalled()
  pageStack.back()
  expect(reload).toHaveBeenCalledOnce()
})

it('opens no screen if the owner has left the page before the host answers', async () => {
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
