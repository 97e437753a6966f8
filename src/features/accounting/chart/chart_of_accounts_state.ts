import { computed } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { AccountType, Chart, ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { TypeSearch } from '../parts/type_search'

const screen = new BookScreen('account_list_main', 'accounting_list_main')

/** A root of the chart, with the account types that match the search. */
interface ChartSection extends ChartRoot {
  found: readonly AccountType[]
  /** The minimum height in pixels. */
  height: number
}

/** The state of the page with the chart of accounts: its five roots and the account types under each. */
export class ChartOfAccountsState {
  readonly chart: Loaded<Chart>
  readonly search: TypeSearch
  readonly sections = computed(() => {
    const { income, expense, asset, liability, equity } = this.chart.value.value ?? {}
    return [income, expense, asset, liability, equity].flatMap(root =>
      root ? sectionOf(root, this.search) : [],
    )
  })
  readonly dispose = screen.leave

  constructor(page: Handle) {
    this.chart = new Loaded(page, new ChartRepository().getChart)
    this.search = new TypeSearch(page)
    screen.logEvent('view_category_list')
  }

  openType = ({ name_bn = '', root_account = '', key = '', can_create_account = false }: AccountType) =>
    screen.open('AccountingChildList', {
      title: name_bn,
      rootAccount: root_account,
      accountType: key,
      canCreateAccount: can_create_account,
    })
}

/** Returns the section of a root. Empty if no account type matches the search. */
function sectionOf(root: ChartRoot, search: TypeSearch): ChartSection[] {
  const types = root.account_types ?? []
  const found = types.filter(search.matches)
  return found.length > 0
    ? [{ ...root, found, height: heightOf(types.length, found.length, Boolean(search.text.value)) }]
    : []
}

const heights = [0, 110, 180, 230, 315, 345, 440, 484]

/**
 * Returns the minimum height of a section. With three or more matches, a section stays as high as without a
 * search, so that the page jumps less while the owner types.
 */
function heightOf(all: number, found: number, isSearched: boolean): number {
  return heights[found < 3 ? found : all] ?? found * (isSearched ? 71 : 70)
}
