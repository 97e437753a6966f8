import { expect, it } from 'vitest'
import { pageStack } from '../../../app/page_stack'
import { showProgressDuring } from './progress_dialog'

it.each([
  ['closes the progress dialog after the work, even below another dialog', false],
  ['closes no other dialog if the owner has already closed the progress dialog', true],
])('%s', async (_, isClosed) => {
  const form = pageStack.push(() => null)
  let answer = (_: string) => {}
  const waiting = showProgressDuring(new Promise<string>(resolve => (answer = resolve)))
  if (isClosed) pageStack.back()
  const question = pageStack.openDialog(() => null)
  answer('there')
  expect(await waiting).toBe('there')
  expect(pageStack.entries.value.slice(-2)).toEqual([form, question])
})
