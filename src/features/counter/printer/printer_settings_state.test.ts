import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { loadPrinterSettings } from './load_printer_settings'
import { PrinterSettingsRepository } from './printer_settings_repository'
import { PrinterSettingsState } from './printer_settings_state'

const { prototype: repository } = PrinterSettingsRepository

it('moves the switch back when the back-end refuses the change in the code of its reply', async () => {
  const backend = playBackend()
  await backend.answer({
    method: 'POST',
    path: 'pos/v1/settings',
    body: { code: 422, message: 'Not allowed.' },
  })
  const state = new PrinterSettingsState(pageStack.push(() => null))
  await state.show({ printer_name: 'Thermal', printer_model: '66:22', auto_printing: 0 })
  const saved = state.toggleSwitch()
  expect(state.isAutomatic.value).toBe(true)
  await saved
  expect(state.isAutomatic.value).toBe(false)
  expect(told()).toEqual(['Not allowed.'])
})

it('shows a change on the next page even if the change is still being sent', async () => {
  playBackend()
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    if (options.method === 'POST') await new Promise(resolve => setTimeout(resolve, 100))
    return fetch(url, options)
  })
  const state = new PrinterSettingsState(pageStack.push(() => null))
  await state.show({ printer_name: 'Thermal', printer_model: '66:22', auto_printing: 0 })
  void state.toggleSwitch()
  expect(await loadPrinterSettings()).toMatchObject({ printer_name: 'Thermal', auto_printing: 1 })
})

it('reloads after a printer was found, and closes when the owner goes back from the search', async () => {
  const load = vi.spyOn(repository, 'getPrinterSettings').mockResolvedValue({ printer_name: '' })
  const page = pageStack.push(() => null)
  const state = new PrinterSettingsState(page)
  void state.load()
  await vi.waitFor(() => expect(pageStack.top.value).not.toBe(page))
  // This page stays visible until the search is rendered, and must not show an error for that moment.
  expect(state.isLoading.value).toBe(true)
  pageStack.top.value?.close(true)
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(2))
  await vi.waitFor(() => expect(pageStack.top.value).not.toBe(page))
  pageStack.back()
  await vi.waitFor(() => expect(page.isOpen).toBe(false))
})

it('shows the last known printer if there is no network', async () => {
  const load = vi.spyOn(repository, 'getPrinterSettings')
  load.mockResolvedValueOnce({ printer_name: 'Thermal', printer_model: '66:22', auto_printing: 1 })
  const open = async () => {
    const state = new PrinterSettingsState(pageStack.push(() => null))
    await state.load()
    return [state.printer.value?.printer_name, state.isAutomatic.value]
  }
  const online = await open()
  load.mockRejectedValueOnce(new ApiFailure('No Internet Found!'))
  expect([online, await open()]).toEqual([
    ['Thermal', true],
    ['Thermal', true],
  ])
})
