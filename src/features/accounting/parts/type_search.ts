import { normalizeForSearch, normalizeQuery } from '../../../common/formats/search_text'
import { PageSearch } from '../../../common/ui/form/page_search'
import type { AccountType } from '../data/chart_records'

/** A search for account types, by their English or Bengali name. */
export class TypeSearch extends PageSearch {
  matches = ({ name = '', name_bn = '' }: AccountType): boolean => {
    const wanted = normalizeQuery(this.text.value ?? '')
    return [name, name_bn].some(text => normalizeForSearch(text).includes(wanted))
  }
}
