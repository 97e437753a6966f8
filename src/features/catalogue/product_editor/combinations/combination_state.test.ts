import { expect, it } from 'vitest'
import '../../../../../tests/played_phone'
import { pageStack } from '../../../../app/page_stack'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { EnteredCombination } from '../../data/entered_product'
import { Offers } from '../offers'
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
  const offers = new Offers(page)
  const given = {
    optionNames: ['রং'],
    isPublished: false,
    source: 'product_add',
    offers,
    stored,
  } as const
  return { page, state: new CombinationState(page, given) }
}

it.each([
  ['an untouched value', [], 11, 5],
  ['another value', ['নীল'], undefined, undefined],
  ["a value typed away and back, with the keyboard's blank", ['নীল', 'লাল '], 11, 5],
])(
  '%s keeps its id and those of the batches only if it is the stored one',
  async (_, typed, valueId, batchId) => {
    const before = structuredClone(red)
    const { page, state } = open(red)
    for (const text of typed) state.values.type(0, text)
    state.sellingPrice.value = '450'
    state.save()
    const changed = await page.result
    expect(changed).toMatchObject({ weight: 400, weightUnit: 'gm', stock: 3 })
    expect(changed!.values![0]!.optionValueId).toBe(valueId)
    expect(changed!.batches![0]!.id).toBe(batchId)
    expect(changed!.channelData).toEqual([
      expect.objectContaining({ skuChannelId: 31, price: 450, discount: 50 }),
    ])
    expect(red).toEqual(before)
  },
)

it('says what is missing, one thing after the other', async () => {
  const { page, state } = open()
  const refusal = () => {
    state.save()
    return ToastUtils.instance.toasts.value.at(-1)?.message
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
