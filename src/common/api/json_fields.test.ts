import { expect, it } from 'vitest'
import { JsonFields, JsonKindError } from './json_fields'

it('throws for a number that is too large for JavaScript', () => {
  const reply = new JsonFields(JSON.parse('{"due":-1e999,"paid":1e9}'))
  for (const kind of ['int', 'real', 'amount', 'scalar'] as const) {
    expect(() => reply[kind]('due')).toThrow(JsonKindError)
    expect(Number(reply[kind]('paid'))).toBe(1e9)
  }
})

it('reads the text "null" as undefined, whatever the type', () => {
  const reply = new JsonFields({ due: 'null' })
  for (const kind of ['int', 'real', 'text', 'bool', 'amount', 'scalar', 'texts'] as const) {
    expect([kind, reply[kind]('due')]).toEqual([kind, undefined])
  }
  expect(reply.object('due', due => due)).toBeUndefined()
})
