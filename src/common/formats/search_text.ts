import { latinDigits } from './amounts'

/**
 * Matches a text that `normalizeForSearch` may have to convert. Most Bengali texts don't match, and skipping
 * them makes a search ten times as fast.
 */
const hasOtherForms = /[^ -@[-~\u0964\u0980-\u09db\u09e0-\u09ff\u200c\u200d]|\u09c7[\u09be\u09d7]/

/**
 * Returns a text in the form that searches compare: in lower case, and with one encoding of each letter.
 * Keyboards encode some Bengali letters as one character or as two, which look the same.
 */
export function normalizeForSearch(text: string): string {
  return hasOtherForms.test(text) ? text.normalize('NFC').toLowerCase() : text
}

/**
 * Returns the text that the owner searches for, converted by `normalizeForSearch`. Removes the space that
 * keyboards add after a suggested word.
 */
export function normalizeQuery(query: string): string {
  return normalizeForSearch(query.trim())
}

/**
 * Returns a search text for the back-end. The Bengali digits of an order or phone number become Latin ones;
 * any other text is unchanged.
 */
export function queryForBackEnd(text: string): string {
  return /^[\s#+\d০-৯-]+$/.test(text) ? latinDigits(text) : text
}
