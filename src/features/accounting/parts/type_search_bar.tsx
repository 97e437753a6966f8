import { SearchButton, SearchField } from '../../../common/ui/form/search_field'
import type { TypeSearch } from './type_search'

/** For the bar of a page that lists types: its title, or the open search in place of it. */
export function typeSearchBar(title: string, { text, toggle }: TypeSearch) {
  const isOpen = text.value !== undefined
  const type = (typed: string) => {
    text.value = typed
  }
  return {
    title: isOpen ? <SearchField text={text.value ?? ''} hint="সার্চ করুন" onInput={type} /> : title,
    actions: <SearchButton isSearching={isOpen} onClick={toggle} />,
  }
}
