import { expect, it } from 'vitest'
import { discountText, moneyText } from './amount_texts'

it.each([
  ['72.5', '৳ 72.5', '72.5%'],
  ['0', '৳ 0', '0%'],
  [undefined, '–', '–'],
  ['', '–', '–'],
])('formats the amount %j', (amount, money, discount) => {
  expect([moneyText(amount), discountText(amount, true)]).toEqual([money, discount])
})
