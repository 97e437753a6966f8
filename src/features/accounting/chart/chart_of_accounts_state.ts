import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { AccountType, Chart, ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { isTypeFound } from '../parts/is_type_found'

const screen = new BookScreen('account_list_main', 'accounting_list_main')

/** A root with those of its types that the search finds. */
interface ChartSection extends ChartRoot {
  found: readonly AccountType[]
  /** In pixels; the rows may need more. */
  height: number
}

/** The chart of accounts: its five roots and the types under each. */
export class ChartOfAccountsState {
  readonly chart: Loaded<Chart>
  /** Nothing while there is no search. */
  readonly search = signal<string | undefined>(undefined)
  readonly sections = computed(() => {
    const { income, expense, asset, liability, equity } = this.chart.value.value ?? {}
    return [income, expense, asset, liability, equity].flatMap(root =>
      root ? sectionOf(root, this.search.value ?? '') : [],
    )
  })
  readonly dispose = screen.leave

  constructor(page: Handle) {
    this.chart = new Loaded(page, new ChartRepository().getChart)
    screen.tell('view_category_list')
  }

  toggleSearch = () => {
    this.search.value = this.search.peek() === undefined ? '' : undefined
  }

  openType = ({ name_bn = '', root_account = '', key = '', can_create_account = false }: AccountType) =>
    screen.open('AccountingChildList', {
      title: name_bn,
      rootAccount: root_account,
      accountType: key,
      canCreateAccount: can_create_account,
    })
}

/** None where the search finds no type. */
function sectionOf(root: ChartRoot, search: string): ChartSection[] {
  const types = root.account_types ?? []
  const found = types.filter(type => isTypeFound(type, search))
  return found.length > 0 ? [{ ...root, found, height: heightOf(types.length, found.length, search) }] : []
}

const heights = [0, 110, 180, 230, 315, 345, 440, 484]

/** From three finds on, a section stays as high as it is without a search, so that the page jumps less. */
function heightOf(all: number, found: number, search: string): number {
  return heights[found < 3 ? found : all] ?? found * (search ? 71 : 70)
}
