import { expect, it } from 'vitest'
import { splitAtMatches } from './highlighted_text'

it.each([
  ['Rice (Miniket) rice', 'RICE', ['', 'Rice', ' (Miniket) ', 'rice', '']],
  ['Rice (Miniket)', '(', ['Rice ', '(', 'Miniket)']],
  ['a <b>bold</b>', '<b>', ['a ', '<b>', 'bold</b>']],
  ['İstanbul çay', 'ç', ['İstanbul ', 'ç', 'ay']],
  ['চা চামচ', 'চা', ['', 'চা', ' ', 'চা', 'মচ']],
  ['আটা ম\u09dfদা', 'ম\u09af\u09bcদ', ['আটা ', 'ম\u09dfদ', 'া']],
  ['গ\u09c7\u09beল আলু', 'গোল', ['', 'গ\u09c7\u09beল', ' আলু']],
  ['চিনি', 'চিনি ', ['', 'চিনি', '']],
  ['Rice', '', ['Rice']],
])('splits "%s" at every match of "%s"', (text, query, parts) => {
  expect(splitAtMatches(text, query)).toEqual(parts)
})
