import { expect, it } from 'vitest'
import { cartCurve } from './cart_curve'

it.each([
  [0, { x: 100, y: 500 }],
  [0.5, { x: 100, y: 262.5 }],
  [1, { x: 300, y: 50 }],
])('returns, for t = %f, the point %o', (t, point) => {
  expect(cartCurve({ x: 100, y: 500 }, { x: 300, y: 50 }, t)).toEqual(point)
})
