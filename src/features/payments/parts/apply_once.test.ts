import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { applyOnce } from './apply_once'

it.each([
  ['Pending', 1],
  ['unregistered', 2],
  ['rejected', 2],
])('after a lost reply, applies again only if there is no application yet: %s', async (status, count) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  const path = 'v1/partners/merchant-on-boarding/apply'
  await backend.answer({ path, body: {}, isLost: true })
  await backend.answer({ path, body: {} })
  await backend.answer({ path: 'v1/partners/reseller-payment/pgw-details', body: { data: { status } } })

  await expect(applyOnce('ssl')).rejects.toThrow()
  await applyOnce('ssl')
  const sent = (await backend.requests()).filter(request => request.path.endsWith(path))
  expect(sent).toHaveLength(count)
})
