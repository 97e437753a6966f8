import { latinDigits } from './amounts'
import { searchedNumber } from './phone_numbers'

/**
 * Matches a text with letters that `normalizeForSearch` may have to convert. Most Bengali texts don't match,
 * and skipping them makes a search much faster.
 */
const hasOtherForms = /[^ -@[-~\u0964\u0980-\u09db\u09e0-\u09ff\u200c\u200d]|\u09c7[\u09be\u09d7]/

/**
 * Returns a text in the form that searches compare: in lower case, with Latin digits, and with one encoding
 * of each letter. Keyboards encode some Bengali letters as one character or as two, which look the same.
 */
export function normalizeForSearch(text: string): string {
  return latinDigits(hasOtherForms.test(text) ? text.normalize('NFC').toLowerCase() : text)
}

/** Returns the text that the owner searches for, converted by `normalizeForSearch`. */
export function normalizeQuery(query: string): string {
  return normalizeForSearch(withoutEnd(query))
}

/** Matches an order or phone number. A number from Android's contacts also contains invisible characters. */
const numberLike = /^[\d\s#+\p{Cf}-]+$/u

/**
 * Returns the name or number that the owner searches for. An order or phone number gets the form in which it
 * is stored: "#১৩১" becomes 131, and "+880 1711-000 501" becomes 01711000501. A name keeps its digits.
 */
export function nameOrNumber(text: string): string {
  const query = withoutEnd(text)
  return numberLike.test(latinDigits(query)) ? searchedNumber(query) : query
}

/** Removes the space that keyboards add after a suggested word, and the full stop they make of two spaces. */
const withoutEnd = (query: string) => query.replace(/[\s.।]+$/, '').trimStart()
