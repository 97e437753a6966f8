import { expect, it } from 'vitest'
import { real, realText, toJsonText } from './json_text'

it('keeps the fraction of real numbers and the order of keys', () => {
  const order = {
    price: real(150),
    id: 7,
    note: 'চা "গরম"',
    discount: undefined,
    lines: [{ quantity: real(0.5) }],
  }
  expect(toJsonText(order)).toBe(
    '{"price":150.0,"id":7,"note":"চা \\"গরম\\"","discount":null,"lines":[{"quantity":0.5}]}',
  )
  expect([1e21, -3, 99.95].map(realText)).toEqual(['1e+21', '-3.0', '99.95'])
})

it('keeps the order of a map even if its keys look like numbers', () => {
  const answers = new Map([
    ['name', 'Rahima'],
    ['12', 'Dhaka'],
  ])
  expect(toJsonText(answers)).toBe('{"name":"Rahima","12":"Dhaka"}')
})
