import { latinDigits } from './amounts'

/** Matches +88 before a number of Bangladesh, which begins with 0. Taiwan's country code is +886. */
const countryCode = /^\+(88|৮৮)[ -]*(?=[0০])/

/** Changes the phone number +8801711000501 into 01711000501. A foreign number stays as it is. */
export const withoutCountryCode = (phone: string) => phone.replace(countryCode, '')

/**
 * Returns only the digits of a phone number, as they are dialled in Bangladesh: "+880 1711-000 501" becomes
 * 01711000501. The number may be incomplete. A foreign number keeps its "+".
 */
export function dialledNumber(phone: string): string {
  const digits = latinDigits(phone).replace(/[^+\d]/g, '')
  return withoutCountryCode(digits).replace(/^88(?=01\d{9}$)/, '')
}
