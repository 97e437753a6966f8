import { computed } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { PickedAccount } from '../data/account_records'
import type { AccountType, ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { loadingBeforePage } from '../parts/loading_before_page'
import { TypeSearch } from '../parts/type_search'

const screen = new BookScreen('expense_list')

/** The state of the page on which the account type of an entry's head is chosen. */
export class HeadTypePickerState {
  readonly search: TypeSearch
  readonly found = computed(() => (this.root.account_types ?? []).filter(this.search.matches))
  readonly dispose = screen.leave
  readonly #asking = loadingBeforePage()

  constructor(
    private readonly page: Handle<PickedAccount>,
    private readonly root: ChartRoot,
  ) {
    this.search = new TypeSearch(page)
  }

  /**
   * Opens the heads of a type, and then closes this page as well: with the picked head, or without a result.
   * A type without heads is itself picked.
   */
  openType = async (type: AccountType) => {
    const { root_account = '', key = '', name_bn = '' } = type
    const heads = await this.#asking.run(() => new ChartRepository().getHeads(root_account, key))
    if (!heads) return
    if (heads.length === 0) return this.page.close([key, name_bn])
    const given = { title: name_bn, rootAccount: this.root.name ?? '', accountType: key, heads }
    this.page.close(await screen.open('ExpenseListExpanded', given).result)
  }
}
