import { expect, it } from 'vitest'
import { pageStack } from '../../../app/page_stack'
import { askBeforeLeaving } from './ask_before_leaving'
import { FieldForm } from './field_form'

it.each<[what: string, isTouched: boolean, answer: boolean | undefined, stays: boolean]>([
  ['closes an unchanged form without a question', false, undefined, false],
  ['closes a changed form when the owner confirms', true, true, false],
  ['keeps a changed form open when the owner declines', true, false, true],
])('%s', async (_, isTouched, answer, stays) => {
  const page = pageStack.push(() => null)
  const form = new FieldForm()
  askBeforeLeaving(page, form)
  if (isTouched) form.touch()
  pageStack.back()
  const question = pageStack.top.value!
  if (isTouched) question.close(answer)
  await Promise.resolve()
  expect(page.isOpen).toBe(stays)
})
