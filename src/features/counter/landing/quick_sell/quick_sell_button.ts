/** A key of the counter's two number pads: one for quick sales, one for missing prices. */
export interface QuickSellButton {
  readonly title: string
}

/** The keys, row by row. Each pad has its own function for "+". */
export const quickSellButtons: readonly QuickSellButton[] = [...'789456123.0+'].map(title => ({ title }))

/**
 * Returns the amount after another key press, or undefined if the key is refused. An amount has at most eight
 * digits. With a decimal point, it has at most ten characters and two decimals.
 */
export function amountWith({ title }: QuickSellButton, amount: string): string | undefined {
  const candidate = amount + title
  const fits = candidate.includes('.')
    ? /^\d*\.\d{0,2}$/.test(candidate) && candidate.length <= 10
    : candidate.length <= 8
  if (!fits) return undefined
  return candidate === '.' ? '0.' : candidate
}
