import { expect, it } from 'vitest'
import { JsonFields, JsonKindError } from './json_fields'

it('takes a number that is too large for any for none', () => {
  const reply = new JsonFields(JSON.parse('{"due":-1e999,"paid":1e9}'))
  for (const kind of ['int', 'real', 'amount', 'scalar', 'valueText'] as const) {
    expect(() => reply[kind]('due')).toThrow(JsonKindError)
    expect(Number(reply[kind]('paid'))).toBe(1e9)
  }
})
