import type { AccountType } from '../data/chart_records'

/** Whether a search finds the type: English names in any case, Bengali ones as typed. */
export function isTypeFound({ name = '', name_bn = '' }: AccountType, search: string): boolean {
  return name.toLowerCase().includes(search.toLowerCase()) || name_bn.includes(search)
}
