import Big from 'big.js'

export function sum(amounts: readonly (Big | number | undefined)[]): Big {
  return amounts.reduce<Big>((total, amount) => total.plus(amount ?? 0), new Big(0))
}

/** Returns `percentage` percent of `whole`. The result is the same if the arguments are swapped. */
export function percentOf(whole: Big | number, percentage: number | undefined): Big {
  return new Big(whole).times(percentage ?? 0).times('0.01')
}
