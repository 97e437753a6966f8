import { expect, it, vi } from 'vitest'
import { told } from '../../../tests/told'
import { pageStack } from '../../app/page_stack'
import { ApiFailure } from '../api/api_failure'
import { OneChange } from './one_change'

it.each([
  ['with a progress dialog', {}, 1],
  ['without a progress dialog', { hidesProgress: true }, 0],
])('ignores a second tap until the first change has finished, %s', async (_, options, dialogs) => {
  const change = new OneChange(options)
  let answer = (_: string) => {}
  const second = vi.fn(async () => 'second')
  const first = change.run(
    () =>
      new Promise<string>(resolve => {
        answer = resolve
      }),
  )
  pageStack.back()
  expect(pageStack.entries.value).toHaveLength(dialogs)
  expect(await change.run(second)).toBeUndefined()
  answer('first')
  expect(await first).toBe('first')
  expect(await change.run(async () => undefined)).toBe(true)
  expect(second).not.toHaveBeenCalled()
  expect(pageStack.entries.value).toEqual([])
})

it('shows a failure after the progress dialog has closed, and accepts the next change', async () => {
  const change = new OneChange()
  expect(await change.run(() => Promise.reject(new ApiFailure('refused')))).toBeUndefined()
  expect(pageStack.entries.value).toEqual([])
  expect(told()).toEqual(['refused'])
  expect(await change.run(async () => 1)).toBe(1)
})

it('ignores the result after the owner has cancelled, and accepts the next request', async () => {
  const question = new OneChange({ isCancellable: true })
  let refuse = (_: unknown) => {}
  const first = question.run(() => new Promise<string>((_, reject) => (refuse = reject)))
  pageStack.back()
  expect(await first).toBeUndefined()
  const second = question.run(async () => 'second')
  refuse(new ApiFailure('too late'))
  expect(await second).toBe('second')
  expect(told()).toEqual([])
})
