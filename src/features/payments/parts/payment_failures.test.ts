import { expect, it } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { PaymentFailures } from './payment_failures'

it('shows one dialog for several failures, and closes it with the page or after a success', async () => {
  const page = pageStack.push(() => null)
  const failures = new PaymentFailures(page)
  const dialogs = () => pageStack.entries.value.filter(({ kind }) => kind === 'dialog').length
  failures.showAndLeave(new ApiFailure('The bank is closed'))
  failures.showAndLeave(new ApiFailure('The bank is closed'))
  failures.showAndLeave(new ApiFailure('No Internet Found!'))
  expect(dialogs()).toBe(1)
  await failures.loaded(async () => 'an answer').load()
  expect(dialogs()).toBe(0)

  failures.showAndLeave(new ApiFailure('The bank is closed'))
  page.close()
  await page.result
  expect(dialogs()).toBe(0)
  failures.showAndLeave(new ApiFailure('The bank is closed'))
  expect(dialogs()).toBe(0)
})

it('shows the failure of a covered page when the owner returns, and that of a sheet at once', () => {
  const page = pageStack.push(() => null)
  const other = pageStack.push(() => null)
  new PaymentFailures(page).showAndLeave(new ApiFailure('The bank is closed'))
  expect(pageStack.top.value).toBe(other)
  other.close()
  expect(pageStack.top.value!.kind).toBe('dialog')
  pageStack.back()

  const sheet = pageStack.openDialog(() => null)
  new PaymentFailures(sheet).showAndLeave(new ApiFailure('The bank is closed'))
  expect(pageStack.top.value).not.toBe(sheet)
})
