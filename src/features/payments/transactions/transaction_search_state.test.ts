import { expect, it } from 'vitest'
import { pageStack } from '../../../app/page_stack'
import { TransactionSearchState } from './transaction_search_state'

it('clears a text that contains no name or number, and closes the page only at the next tap', () => {
  const page = pageStack.push(() => null)
  const state = new TransactionSearchState(page)
  state.text.value = '#'
  state.clear()
  expect([state.text.value, page.isOpen]).toEqual(['', true])
  state.clear()
  expect(page.isOpen).toBe(false)
})
