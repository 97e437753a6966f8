import Big from 'big.js'

/** Where the separators stand: 12,34,567 or 1,234,567. */
export const southAsianGroups = /\d(?=(\d\d)+\d$)/g
export const thousandGroups = /\d(?=(\d{3})+$)/g

interface Decimals {
  atMost: number
  /** Fills up with zeros: 5.50 and not 5.5. */
  padded?: boolean
}

/**
 * A number as people read it. It is rounded on its shortest decimal text, ties away from zero, since money has no
 * binary digits: 1.005 is shown as 1.01. Fails for what is no finite number.
 */
export function groupedText(value: number, groups: RegExp, { atMost, padded }: Decimals): string {
  const rounded = new Big(value).round(atMost, Big.roundHalfUp)
  const [whole = '', fraction] = rounded.toFixed(padded ? atMost : undefined).split('.')
  const grouped = whole.replace(groups, '$&,')
  return fraction ? `${grouped}.${fraction}` : grouped
}

/** The ASCII digits of a text in Bengali; all else stays. */
export function bengaliDigits(text: string): string {
  return text.replace(/[0-9]/g, digit => String.fromCodePoint(0x09e6 + Number(digit)))
}
