import { expect, it, onTestFinished, vi } from 'vitest'
import '../../../tests/played_phone'
import { NoReply } from './api_failure'
import { ignoreIfMade } from './ignore_if_made'

it('gives up after 10 seconds if nobody answers whether the change was made', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const lost = new NoReply('lost')
  const told = vi.fn()
  ignoreIfMade(() => new Promise(() => {}))(lost).catch(told)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(told).toHaveBeenCalledWith(lost)
})
