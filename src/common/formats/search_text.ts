import { latinDigits } from './amounts'

/** Bengali has no capital letters, and browsers take ten times as long to find that out. */
const hasOtherForms = /[^ -@[-~\u0964\u0980-\u09db\u09e0-\u09ff\u200c\u200d]|\u09c7[\u09be\u09d7]/

/**
 * A text as a search compares it: in any case, and in one spelling. Keyboards write some Bengali letters as one character
 * or as two, and nobody sees the difference.
 */
export function searchText(text: string): string {
  return hasOtherForms.test(text) ? text.normalize('NFC').toLowerCase() : text
}

/** What is looked for. Keyboards put a blank behind a word that they have offered. */
export function wantedText(query: string): string {
  return searchText(query.trim())
}

/** A text as the back-end is asked for it: the number of an order or a phone in Latin digits. A name keeps its own. */
export function askedText(text: string): string {
  return /^[\s#+\d০-৯-]+$/.test(text) ? latinDigits(text) : text
}
