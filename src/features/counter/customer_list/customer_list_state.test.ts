import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { CustomerListState } from './customer_list_state'

it('tells a shop without contacts from contacts that could not be had', async () => {
  const backend = playBackend()
  const open = async () => {
    const { customers } = new CustomerListState(
      pageStack.push(() => null),
      undefined,
    )
    await customers.load()
    return [customers.progress.value, customers.value.value]
  }
  await backend.answer({ path: 'pos/v1/customers', body: { customers: [] } })
  expect(await open()).toEqual(['answered', []])
  for (const answer of [{ status: 500 }, { isLost: true }, { body: { message: 'Busy' } }]) {
    await backend.answer({ path: 'pos/v1/customers', ...answer })
    expect(await open()).toEqual(['failed', undefined])
  }
})
