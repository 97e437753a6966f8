import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { pageStack } from '../../../app/page_stack'
import { BasicProgressDialog } from './basic_progress_dialog'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

it('closes its own dialog 100 ms after the last stop, whatever lies above it', async () => {
  const form = pageStack.push(() => null)
  const progress = new BasicProgressDialog()
  progress.onStopLoading()
  progress.onStartShowing()
  progress.onStartShowing()
  const question = pageStack.openDialog(() => null)
  expect(pageStack.entries.value).toHaveLength(3)

  progress.onStopLoading()
  await vi.advanceTimersByTimeAsync(200)
  expect(pageStack.entries.value).toHaveLength(3)
  progress.onStopLoading()
  await vi.advanceTimersByTimeAsync(99)
  expect(pageStack.entries.value).toHaveLength(3)
  await vi.advanceTimersByTimeAsync(1)
  expect(pageStack.entries.value).toEqual([form, question])
})

it('closes nothing else when the user has closed the dialog already', async () => {
  const form = pageStack.push(() => null)
  const progress = new BasicProgressDialog()
  progress.onStartShowing()
  pageStack.back()
  progress.onStopLoading()
  await vi.advanceTimersByTimeAsync(100)
  expect(form.isOpen).toBe(true)
})
