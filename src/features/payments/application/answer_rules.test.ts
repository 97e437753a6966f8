import { expect, it } from 'vitest'
import type { EditingValue } from '../../../common/ui/form/input_formatters'
import { answerError, inputFilter } from './answer_rules'

const rules = { id: 'shop_name', error: undefined, mandatory: false, regex: undefined }

it.each<[id: string, answer: string | undefined, mandatory: boolean, error: string | undefined]>([
  ['shop_name', '', false, undefined],
  ['shop_name', '', true, 'পূরণ আবশ্যক'],
  ['business_type', undefined, false, 'পূরণ আবশ্যক'],
  ['owner_email', '', false, ' সঠিক ইমেইল দিন'],
  ['owner_email', 'rahima_store+shop@mail.example.com', false, undefined],
  ['owner_email', 'rahima@my-shop.com', false, undefined],
  ['owner_email', 'rahima@mail', false, ' সঠিক ইমেইল দিন'],
  ['tin_no', '', false, undefined],
  ['tin_no', '12345678901', false, 'সঠিক টিন নাম্বার দিন'],
  ['tin_no', '12345678901a', false, 'সঠিক টিন নাম্বার দিন'],
  ['tin_no', '123456789012', false, undefined],
])('checks the answer to %s: "%s"', (id, answer, mandatory, error) => {
  expect(answerError({ ...rules, id, mandatory }, answer)).toBe(error)
})

const value = (text: string): EditingValue => ({ text, start: text.length, end: text.length })

it.each<[what: string, id: string, regex: string | undefined, before: string, after: string, taken: string]>([
  ['drops letters that are not Latin', 'shop_name', undefined, 'Rahima', 'Rahimaক 1', 'Rahima 1'],
  ['accepts any valid email address', 'email', undefined, '', 'a_b-c+d@mail.com', 'a_b-c+d@mail.com'],
  ['keeps the number when a letter is typed', 'mobile', '^[0-9]{1,4}', '123', '123a', '123'],
  ['keeps the number when a digit too many is typed', 'mobile', '^[0-9]{1,4}', '1234', '12345', '1234'],
  ['lets letters be deleted that could not be typed', 'shop_name', undefined, 'রহিমা', 'রহিম', 'রহিম'],
  ['lets the whole number be deleted', 'mobile', '^[0-9]{4}', '1234', '', ''],
  ['keeps the number when a letter is typed over it', 'mobile', '^[0-9]{1,4}', '1234', 'a', '1234'],
  ['lets another number replace the whole text', 'mobile', '^[0-9]{1,4}', '1234', '99', '99'],
  ['ignores a pattern that the browser can not read', 'shop_name', '(?i)[a-z', 'A', 'Ab', 'Ab'],
])('%s', (_, id, regex, before, after, taken) => {
  const filter = inputFilter({ ...rules, id, regex })
  expect(filter.formatEditUpdate(value(before), value(after)).text).toBe(taken)
})
