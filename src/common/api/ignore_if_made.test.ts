import { expect, it, onTestFinished, vi } from 'vitest'
import '../../../tests/played_phone'
import { Owner } from '../host/owner'
import { NoReply } from './api_failure'
import { ignoreIfMade } from './ignore_if_made'
import { send } from './send'

it('gives up after 10 seconds if nobody answers whether the change was made', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const lost = new NoReply('lost')
  const told = vi.fn()
  ignoreIfMade(() => new Promise(() => {}))(lost).catch(told)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(told).toHaveBeenCalledWith(lost)
})

it('frees the page after 21 seconds if the line dies during a change', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  const ask = () => send({ method: 'GET', url: '/a' }, Owner.current, Promise.resolve({}), 'manual')
  const change = send({ method: 'DELETE', url: '/a' }, Owner.current, Promise.resolve({}), 'manual')
  const told = vi.fn()
  change.catch(ignoreIfMade(() => ask().then(() => true))).catch(told)
  await vi.advanceTimersByTimeAsync(21_000)
  expect(told).toHaveBeenCalledOnce()
})
