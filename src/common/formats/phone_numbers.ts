import { latinDigits } from './amounts'

/** Matches +88 before a number of Bangladesh, which begins with 0. Taiwan's country code is +886. */
const countryCode = /^\+(88|৮৮)[ -]*(?=[0০])/

/** Changes the phone number +8801711000501 into 01711000501. A foreign number stays as it is. */
export const withoutCountryCode = (phone: string) => phone.replace(countryCode, '')

/**
 * Returns the number without spaces and dashes, and in Latin digits: "+880 1711-000501" gives
 * +8801711000501. Also removes characters such as "#", which a dialler may run as a command.
 */
export function dialledNumber(phone = ''): string {
  const number = latinDigits(phone).replace(/[^+\d]/g, '')
  return /^\+?\d+/.exec(number)?.[0] ?? ''
}

/**
 * Returns a phone number as searches compare it: "+880 1711-000 501" becomes 01711000501. The number may be
 * incomplete. A foreign number keeps its country code.
 */
export function searchedNumber(phone: string): string {
  return withoutCountryCode(dialledNumber(phone)).replace(/^88(?=01\d{9}$)/, '')
}
