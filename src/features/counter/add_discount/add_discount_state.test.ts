import '../../../../tests/played_phone'
import { expect, it } from 'vitest'
import { type Handle, PageStack } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { DiscountData } from '../../catalogue/data/discount_data'
import { AddDiscountState } from './add_discount_state'

const today = new Date(2028, 0, 31, 23, 30)

/** Enters `typed` and taps the button. Returns the button's colour, and the page's result or message. */
async function apply(given: ScreenArguments<'AddDiscountView'>, typed: { type?: number; amount?: string }) {
  const page = new PageStack().push(() => null) as Handle<unknown> as Handle<DiscountData>
  const state = new AddDiscountState(page, given, () => today)
  if (typed.type !== undefined) state.type.value = typed.type
  if (typed.amount !== undefined) state.amount.value = typed.amount
  const { looksValid } = state
  state.apply()
  const outcome = page.isOpen ? toasts.toasts.value.at(-1)?.message : await page.result
  return [looksValid.value ? 'green' : 'grey', outcome]
}

const product = { isOrderDiscount: false }
const order = { isOrderDiscount: true }
const tooMuch = 'বিক্রয়মুল্য এর চেয়ে ডিসকাউন্ট এর পরিমাণ বেশি হতে পারবে না'
const inThirtyDays = { details: '', endDate: '2028-03-01' }

it.each([
  [{ sellingPrice: 50, ...product }, { amount: '' }, 'grey', 'ডিস্কাউন্ট এর পরিমাণ দিন'],
  [{ sellingPrice: 50, ...product }, { amount: '50.01' }, 'grey', tooMuch],
  [{ sellingPrice: 1000, ...order }, { type: 1, amount: '150' }, 'green', tooMuch],
  [
    { sellingPrice: 50, ...product },
    { type: 1, amount: '60' },
    'grey',
    { amount: 60, isPercentage: 1, ...inThirtyDays, displayText: '60%', discountedPrice: '20.0' },
  ],
  [
    { sellingPrice: 0.3, ...product },
    { amount: '0.1' },
    'green',
    { amount: 0.1, isPercentage: 0, ...inThirtyDays, displayText: '৳0.1', discountedPrice: '0.2' },
  ],
  [
    { sellingPrice: 50, ...product, discountData: { amount: 7.5, endDate: '' } },
    {},
    'grey',
    'ডিস্কাউন্ট এর শেষ হবার তারিখ দিন',
  ],
  [
    {
      sellingPrice: 260,
      ...order,
      discountData: { amount: 10, isPercentage: 1, details: 'ঈদ', endDate: '' },
    },
    {},
    'green',
    { amount: 10, isPercentage: 1, details: 'ঈদ', endDate: '' },
  ],
])('given %o and typed %o, shows a %s button', async (given, typed, colour, outcome) => {
  expect(await apply(given, typed)).toEqual([colour, outcome])
})
