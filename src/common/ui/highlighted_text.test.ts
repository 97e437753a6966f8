import { expect, it } from 'vitest'
import { splitAtMatches } from './highlighted_text'

it.each([
  ['Rice (Miniket) rice', 'RICE', ['', 'Rice', ' (Miniket) ', 'rice', '']],
  ['Rice (Miniket)', '(', ['Rice ', '(', 'Miniket)']],
  ['a <b>bold</b>', '<b>', ['a ', '<b>', 'bold</b>']],
  ['İstanbul çay', 'ç', ['İstanbul ', 'ç', 'ay']],
  ['চা চামচ', 'চা', ['', 'চা', ' ', 'চা', 'মচ']],
  ['Rice', '', ['Rice']],
])('marks every match in "%s" for "%s"', (text, query, parts) => {
  expect(splitAtMatches(text, query)).toEqual(parts)
})
