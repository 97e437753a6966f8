/** A key of the counter's two number pads. */
export interface QuickSellButton {
  readonly title: string
}

/** Row by row. What "+" does is up to the pad. */
export const quickSellButtons: readonly QuickSellButton[] = [...'789456123.0+'].map(title => ({ title }))

/**
 * The amount after one more key; nothing when the key is refused. An amount has at most eight digits, or ten characters
 * with a point in it, two of them after the point.
 */
export function amountWith({ title }: QuickSellButton, amount: string): string | undefined {
  const candidate = amount + title
  const fits = candidate.includes('.')
    ? /^\d*\.\d{0,2}$/.test(candidate) && candidate.length <= 10
    : candidate.length <= 8
  if (!fits) return undefined
  return candidate === '.' ? '0.' : candidate
}
