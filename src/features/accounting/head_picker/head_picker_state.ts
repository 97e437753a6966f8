import type { Handle } from '../../../app/page_stack'
import { ignoreFailures, Loaded } from '../../../common/ui/loaded'
import type { PickedAccount } from '../data/account_records'
import type { Head } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'
import type { HeadsOfType } from '../screens'

const screen = new BookScreen('expense_list_expanded', 'ExpenseListExpanded')

/** The state of the page on which a head of one account type is picked. New heads can be added. */
export class HeadPickerState {
  /** The page below has already loaded these heads. There is at least one. */
  readonly heads: Loaded<readonly Head[]>
  readonly dispose = screen.leave

  constructor(
    private readonly page: Handle<PickedAccount>,
    private readonly given: HeadsOfType,
  ) {
    const { heads, accountType } = given
    const ask = () => new ChartRepository().getHeads(heads[0]?.root_account ?? '', accountType)
    this.heads = new Loaded(page, ask, ignoreFailures)
    this.heads.value.value = heads
    reloadOnBookChange(page, this.heads.load)
  }

  pick = ({ key, name_bn }: Head) => this.page.close([key, name_bn])

  /** Adds a head to the list, but doesn't pick it. */
  add = async () => {
    const { title, rootAccount, accountType } = this.given
    const heads = this.heads.value.peek() ?? []
    const form = screen.open('AddUpdateAccount', { title, rootAccount, accountType, heads })
    const added = await form.result
    if (added) this.heads.value.value = [...heads, added]
  }
}
