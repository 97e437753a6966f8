import { PageSearch } from '../../../common/ui/form/page_search'
import type { AccountType } from '../data/chart_records'

/** A search among the types of the chart. */
export class TypeSearch extends PageSearch {
  /** English names in any case, Bengali ones as typed. */
  finds = ({ name = '', name_bn = '' }: AccountType): boolean => {
    const text = this.text.value ?? ''
    return name.toLowerCase().includes(text.toLowerCase()) || name_bn.includes(text)
  }
}
