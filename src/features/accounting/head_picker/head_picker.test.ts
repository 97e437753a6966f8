import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { PickedAccount } from '../data/account_records'
import type { ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { HeadTypePickerState } from './head_type_picker_state'

let backend: ReturnType<typeof playBackend>
let page: Handle<PickedAccount>
let root: ChartRoot
let picker: HeadTypePickerState

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  pageStack.remove(pageStack.entries.value)
  backend = playBackend()
  root = await new ChartRepository().getRoot('expense')
  page = pageStack.push(() => null)
  picker = new HeadTypePickerState(page, root)
})

const [utility, rent] = [0, 1]
const openType = (index: number) => picker.openType(root.account_types![index]!)

it('picks the type itself if the owner may not see its heads', async () => {
  await backend.answer({ path: '*/accounts', body: { code: 403, data: [] } })
  await openType(rent)
  expect(await page.result).toEqual(['rent', 'দোকান ভাড়া'])
})

it.each([[['gas', 'গ্যাস বিল']], [undefined]])('closes with the next page’s result: %s', async picked => {
  const opened = openType(utility)
  const kinds = () => pageStack.entries.value.map(({ kind }) => kind)
  await vi.waitFor(() => expect(kinds()).toEqual(['page', 'page']))
  pageStack.top.value?.close(picked)
  await opened
  expect(await page.result).toEqual(picked)
})

it('stays open without a network, and if the owner goes back before the heads are loaded', async () => {
  phone.isConnected = false
  await openType(utility)
  expect(toasts.toasts.value.at(-1)?.message).toBe('no internet')
  phone.isConnected = true
  const opened = openType(utility)
  pageStack.back()
  await opened
  expect(pageStack.entries.value.map(({ kind }) => kind)).toEqual(['page'])
})
