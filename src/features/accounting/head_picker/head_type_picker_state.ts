import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { PickedAccount } from '../data/account_records'
import type { AccountType, ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { askingBeforePage } from '../parts/asking_before_page'
import { BookScreen } from '../parts/book_screen'
import { isTypeFound } from '../parts/is_type_found'

const screen = new BookScreen('expense_list')

/** The types under which the head of an entry is looked for. */
export class HeadTypePickerState {
  /** Nothing while there is no search. */
  readonly search = signal<string | undefined>(undefined)
  readonly found = computed(() =>
    (this.root.account_types ?? []).filter(type => isTypeFound(type, this.search.value ?? '')),
  )

  readonly dispose = screen.leave
  readonly #asking = askingBeforePage()

  constructor(
    private readonly page: Handle<PickedAccount>,
    private readonly root: ChartRoot,
  ) {}

  toggleSearch = () => {
    this.search.value = this.search.peek() === undefined ? '' : undefined
  }

  /** A type without heads is itself the pick. Whoever leaves its heads without one leaves this page too. */
  openType = async (type: AccountType) => {
    const { root_account = '', key = '', name_bn = '' } = type
    const heads = await this.#asking.make(() => new ChartRepository().getHeads(root_account, key))
    if (!heads) return
    if (heads.length === 0) return this.page.close([key, name_bn])
    const given = { title: name_bn, rootAccount: this.root.name ?? '', accountType: key, heads }
    this.page.close(await screen.open('ExpenseListExpanded', given).result)
  }
}
