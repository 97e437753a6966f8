import { expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { InvoiceOpening } from './invoice_opening'

it.each<[string, meanwhile: () => unknown, opened: number]>([
  ['opens the receipt if the owner has waited for it', () => undefined, 1],
  ['opens nothing if the owner has cancelled the request', () => pageStack.back(), 0],
  ['opens nothing if the owner is on another page', () => pageStack.push(() => null), 0],
])('%s', async (_, meanwhile, opened) => {
  const openUrl = vi.spyOn(LaunchUtils, 'openUrl').mockReset().mockResolvedValue()
  const page = pageStack.push(() => null)
  let answer = (_: { address: string }) => {}
  const opening = new InvoiceOpening(page).open(
    () =>
      new Promise(resolve => {
        answer = resolve
      }),
  )
  meanwhile()
  answer({ address: 'https://example.com/1.pdf' })
  await opening
  expect(openUrl).toHaveBeenCalledTimes(opened)
})
