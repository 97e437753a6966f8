import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { CustomerListState } from './customer_list_state'

it('shows an empty list for a shop without contacts, but an error if they could not be loaded', async () => {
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

it('finds a contact by name or phone number, typed in Latin or Bengali digits', async () => {
  const backend = playBackend()
  const customers = [
    { id: '1', name: 'Karim Traders', phone: '+8801711000502' },
    { id: '2', name: 'রহিমা বেগম ২', phone: '০১৮১১০০০৫০১' },
  ]
  await backend.answer({ path: 'pos/v1/customers', body: { customers } })
  const state = new CustomerListState(
    pageStack.push(() => null),
    undefined,
  )
  await state.customers.load()
  const found = [
    ['karim', ['1']],
    ['০১৭১১', ['1']],
    ['01811', ['2']],
    ['বেগম ২', ['2']],
    ['০৫০', ['1', '2']],
    ['+880 1811-000 501', ['2']],
    ['karim. ', ['1']],
    ['2', ['1', '2']],
    ['করিম', []],
  ] as const
  for (const [query, ids] of found) {
    state.search.text.value = query
    expect([query, state.shown.value.map(({ id }) => id)]).toEqual([query, ids])
  }
})

it("removes Bangladesh's country code from phone numbers, but no digits from foreign ones", async () => {
  const backend = playBackend()
  const phones = {
    '+8801711000502': '01711000502',
    '+88-01711000502': '01711000502',
    '+৮৮০১৭১১০০০৫০২': '০১৭১১০০০৫০২',
    '+886912345678': '+886912345678',
    '+971501234567': '+971501234567',
  }
  const customers = Object.keys(phones).map(phone => ({ phone }))
  await backend.answer({ path: 'pos/v1/customers', body: { customers } })
  const state = new CustomerListState(
    pageStack.push(() => null),
    undefined,
  )
  await state.customers.load()
  expect(state.shown.value.map(({ phone }) => phone)).toEqual(Object.values(phones))
})
