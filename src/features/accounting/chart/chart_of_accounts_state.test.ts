import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ChartOfAccountsState } from './chart_of_accounts_state'

it('finds account types by English or Bengali name, and hides roots without a match', async () => {
  playBackend()
  const chart = new ChartOfAccountsState(pageStack.push(() => null))
  await chart.chart.load()
  const find = (search: string | undefined) => {
    chart.search.text.value = search
    return chart.sections.value.map(({ key, found, height }) => [key, found.length, height])
  }
  const all = [
    ['income', 3, 230],
    ['expense', 6, 440],
    ['asset', 4, 315],
    ['liability', 1, 110],
    ['equity', 1, 110],
  ]
  expect(find(undefined)).toEqual(all)
  expect(find('CASH')).toEqual([['asset', 1, 110]])
  expect(find('বেতন')).toEqual([['expense', 1, 110]])
  expect(find('t')).toEqual([
    ['income', 1, 110],
    ['expense', 4, 440],
    ['asset', 2, 180],
    ['equity', 1, 110],
  ])
  expect(find('zzz')).toEqual([])
  expect(find('')).toEqual(all)
})

it('closes an open search with the back key, and the page with the next press', () => {
  const page = pageStack.push(() => null)
  const { search } = new ChartOfAccountsState(page)
  search.toggle()
  pageStack.back()
  expect([page.isOpen, search.text.value]).toEqual([true, undefined])
  pageStack.back()
  expect(page.isOpen).toBe(false)
})
