import type { ComponentChildren } from 'preact'
import { ListShimmer } from '../../../../common/ui/list_shimmer'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { NoDataView } from '../../../../common/ui/page_states/no_data_view'
import type { Paged } from '../../../../common/ui/paged'
import { PagedList } from '../../../../common/ui/paged_list'
import { BookFilterBar } from './book_filter_bar'
import type { BookFilter, BookFilters } from './book_filters'
import './filtered_list.css'

interface FilteredListProps<Item> {
  of: Paged<Item, BookFilter>
  filters: BookFilters
  /** The kind of placeholder rows that are shown while the list loads. */
  type: 'summary' | 'transaction'
  /** The message for an empty list. */
  nothingFound: string
  nextWithin: number
  class?: string
  children: (item: Item) => ComponentChildren
}

/** Shows a list of the books below its filters. */
export function FilteredList<Item>(props: FilteredListProps<Item>) {
  const { of: list, filters, type, nothingFound, nextWithin, class: look = '', children } = props
  return (
    <div class={`filtered-list ${look}`}>
      <BookFilterBar filters={filters} />
      <LoadedView of={list} placeholder={<ListShimmer type={type} count={10} />}>
        {({ items }) =>
          items.length === 0 ? (
            <NoDataView message={nothingFound} />
          ) : (
            <PagedList of={list} nextWithin={nextWithin}>
              {children}
            </PagedList>
          )
        }
      </LoadedView>
    </div>
  )
}
