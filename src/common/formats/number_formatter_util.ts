import Big from 'big.js'
import { LoggerUtil } from '../host/logger_util'
import { bengaliDigits, groupedText, southAsianGroups } from './number_text'

const upToTwo = { atMost: 2 }
const exactlyTwo = { atMost: 2, padded: true }
const whole = { atMost: 0 }

/** Amounts and counts in South-Asian groups, in English and Bengali digits. */
export class NumberFormatterUtil {
  /** Rounds to paisa on the decimal text, ties away from zero. What is no finite number comes back as it is. */
  static doubleRoundUp(value: number): number {
    if (!Number.isFinite(value)) return value
    return new Big(value).round(2, Big.roundHalfUp).toNumber()
  }

  /** ৳12,34,567.50; ৳0.00 for nothing. */
  static currencyConverter(value: number | null | undefined): string {
    return `৳${NumberFormatterUtil.currencyFormatterEn(value ?? 0)}`
  }

  /** 12,34,567.50 */
  static currencyFormatterEn(value: number): string {
    return format(value, exactlyTwo)
  }

  /** ১২,৩৪,৫৬৭.৫ */
  static currencyFormatterBn(value: number): string {
    return format(value, upToTwo, bengaliDigits)
  }

  /** 12,34,567.5 */
  static currencyCalculationEn(value: number): string {
    return format(value, upToTwo)
  }

  /** 12,34,567 */
  static numberFormatterEn(value: number): string {
    return format(value, whole)
  }

  /** ১২,৩৪,৫৬৭ */
  static numberFormatterBn(value: number): string {
    return format(value, whole, bengaliDigits)
  }

  static convertNumberIntoBangali(value: number): string {
    return bengaliDigits(String(value))
  }

  /** ৩.৫০ */
  static convertNumberIntoBangaliDouble(value: number): string {
    return bengaliDigits(NumberFormatterUtil.doubleRoundUp(value).toFixed(2))
  }

  /** An amount that came as text. What has no place in an amount is shown as "0". */
  static convertStringNumberIntoBangali(value: string): string {
    return bengaliDigits(value).replace(/[^-.,০-৯]/gu, '0')
  }

  /** The same without separators, units and signs of currency: "৳1,200.50" gives ১২০০.৫০. */
  static convertStringNumberIntoBangali2(value: string): string {
    return bengaliDigits(value.replace(/[^-0-9.]/g, ''))
  }
}

interface Shape {
  atMost: number
  padded?: boolean
}

function format(value: number, decimals: Shape, digits = (text: string) => text): string {
  try {
    return digits(groupedText(value, southAsianGroups, decimals))
  } catch (error) {
    LoggerUtil.instance.showPrint(String(error))
    return String(value)
  }
}
