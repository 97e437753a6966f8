import { expect, it } from 'vitest'
import type { EditingValue } from './input_formatters'
import { type Kind, kinds, type TextKind } from './text_kinds'

const atEnd = (text: string): EditingValue => ({ text, start: text.length, end: text.length })

/** Returns the text that a field of this kind accepts when `before` becomes `after`. */
function edit(kind: TextKind, before: string, after: string): string {
  const { first = [], formatters = [] }: Kind = kinds[kind]
  return [...first, ...formatters].reduce(
    (value, formatter) => formatter.formatEditUpdate(atEnd(before), value),
    atEnd(after),
  ).text
}

it.each<[TextKind, text: string, taken: string]>([
  ['amount', '১,২৫,০০০.৫০', '125000.50'],
  ['amount', '1250/-', '1250'],
  ['phone', '+880 1711-000 501', '01711000501'],
  ['phone', '\u202a৮৮০১৭১১০০০৫০১\u202c', '01711000501'],
  ['phone', '01711000501, 01811000501', '01711000501, 01811000501'],
  ['phone', '+91 98300 12345', '+91 98300 12345'],
  ['linkedPhone', '\u202a+880 1711-000501\u202c', '+880 1711-000501'],
  ['digits', '1234 5678', '12345678'],
])('in a field for %s, "%s" becomes "%s", whether typed or pasted', (kind, text, taken) => {
  const typed = [...text].reduce((before, key) => edit(kind, before, before + key), '')
  expect([typed, edit(kind, '', text)]).toEqual([taken, taken])
})

it.each<[TextKind, text: string, taken: string]>([
  ['amount', '৳ ১,২৫০.৫০ টাকা', '1250.50'],
  ['amount', 'Tk. 500', '500'],
  ['amount', ' ', '80'],
  ['amount', '-50', '80'],
  ['amount', '2 লাখ', '80'],
  ['amount', '500/-600', '80'],
  ['measure', '1.250,50', '80'],
  ['measure', '1,5', '80'],
  ['count', '10 দিন', '10'],
  ['count', '12.5', '80'],
])('in a field for %s with 80, a pasted "%s" gives %s: never another amount', (kind, text, taken) => {
  expect(edit(kind, '80', text)).toBe(taken)
})
