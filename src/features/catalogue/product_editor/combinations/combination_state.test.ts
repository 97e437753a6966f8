import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { pageStack } from '../../../../app/page_stack'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { EnteredCombination } from '../../data/entered_product'
import { FormChoices } from '../form_choices'
import { uncountedStock } from '../selling/stock_state'
import { CombinationState } from './combination_state'

const red: EnteredCombination = {
  values: [{ optionId: 1, optionName: 'রং', optionValueId: 11, optionValueName: 'লাল' }],
  batches: [{ id: 5, serial: 1, amount: 3 }],
  stock: 3,
  weight: 400,
  weightUnit: 'gm',
  channelData: [
    { skuChannelId: 31, price: 500, discount: 50, isPercentage: 0 },
    { skuChannelId: 32, price: 500 },
  ],
}

function open(stored?: EnteredCombination) {
  const page = pageStack.push<EnteredCombination>(() => null)
  const offers = new FormChoices(page)
  const given = {
    optionNames: ['রং'],
    isPublished: false,
    source: 'product_add',
    offers,
    stored,
  } as const
  return { page, state: new CombinationState(page, given) }
}

it('changes a copy of a stored combination', async () => {
  const before = structuredClone(red)
  const { page, state } = open(red)
  state.sellingPrice.value = '450'
  state.save()
  expect(await page.result).toEqual({
    ...red,
    channelData: [{ skuChannelId: 31, price: 450, discount: 50, isPercentage: 0 }],
  })
  expect(red).toEqual(before)
})

it('keeps the stock uncounted when the combination is edited again', async () => {
  const { page, state } = open({ ...red, batches: uncountedStock })
  state.save()
  expect(await page.result).toMatchObject({ batches: uncountedStock })
})

it('adds the colour to a picked value, but not to a typed one', async () => {
  const { state } = open(red)
  const details = { code: '#00F', type: 'color' }
  vi.spyOn(FormChoices.prototype, 'options', 'get').mockReturnValue([
    { name: 'রং', values: [{ name: 'নীল', details }] },
  ])
  const entered = () => state.values.entered()[0]!.details
  state.values.pick(0, 'নীল')
  expect(entered()).toEqual(details)
  state.values.type(0, 'সবুজ')
  expect(entered()).toBeUndefined()
})

it('shows a message for each missing value, one at a time', async () => {
  const { page, state } = open()
  const refusal = () => {
    state.save()
    return toasts.toasts.value.at(-1)?.message
  }
  expect(refusal()).toBe('রং লিখুন')
  state.values.type(0, ' লাল ')
  state.sellingPrice.value = '0'
  expect(refusal()).toBe('বিক্রয় মূল্য লিখুন')
  state.sellingPrice.value = '40'
  state.weight.weight.value = ''
  expect(refusal()).toBe('ওজন লিখুন')
  state.weight.weight.value = '1'
  state.stock.isCounting.value = true
  expect(refusal()).toBe('স্টক ম্যানেজ করুন')
  state.stock.isCounting.value = false
  state.discount.discountData.value = { amount: 50, isPercentage: 0 }
  expect(refusal()).toBe('বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না')
  state.sellingPrice.value = '50'
  state.save()
  expect(await page.result).toMatchObject({
    values: [{ optionName: 'রং', optionValueName: 'লাল' }],
    batches: [],
  })
})
