import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ConnectionWatch } from './connection_watch'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('reports a missing network after 1.5 seconds, and reloads at each retry', async () => {
  let isOnline = false
  const reload = vi.fn()
  let comeBack = () => {}
  const watch = new ConnectionWatch({
    check: async () => isOnline,
    untilConnected: () =>
      new Promise(resolve => {
        comeBack = resolve
      }),
  })
  void watch.check()
  await vi.advanceTimersByTimeAsync(1499)
  expect(watch.isConnected.value).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  expect(watch.isConnected.value).toBe(false)

  void watch.retry(reload)
  void watch.retry(reload)
  await vi.advanceTimersByTimeAsync(1500)
  expect(reload).toHaveBeenCalledTimes(2)
  expect(watch.isConnected.value).toBe(false)

  comeBack()
  await vi.advanceTimersByTimeAsync(0)
  expect(watch.isConnected.value).toBe(true)

  isOnline = true
  void watch.retry(reload)
  await vi.advanceTimersByTimeAsync(1500)
  expect(watch.isConnected.value).toBe(true)

  void watch.retry(reload)
  watch.dispose()
  await vi.advanceTimersByTimeAsync(1500)
  expect(reload).toHaveBeenCalledTimes(3)
})
