import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { Loaded } from '../../../common/ui/loaded'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { Head } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'

const screen = new BookScreen('account_child_list', 'accounting_child_list')

/** The state of the page with the heads of one account type. */
export class HeadListState {
  readonly heads: Loaded<readonly Head[]>
  readonly dispose = screen.leave

  constructor(
    page: Handle,
    private readonly given: ScreenArguments<'AccountingChildList'>,
  ) {
    const { rootAccount, accountType } = given
    this.heads = new Loaded(page, () => new ChartRepository().getHeads(rootAccount, accountType))
    reloadOnBookChange(page, this.heads.clearAndReload)
  }

  edit = (head: Head) =>
    head.editable ? this.#openForm(head) : toasts.showSnackBar('এই অ্যাকাউন্টটি এডিট করা সম্ভব নয়।')

  add = () => this.#openForm()

  #openForm(head?: Head) {
    const { title, rootAccount, accountType } = this.given
    const heads = this.heads.value.peek() ?? []
    screen.open('AddUpdateAccount', { title, rootAccount, accountType, heads, head })
  }
}
