import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { PickedAccount } from '../data/account_records'
import type { Head } from '../data/chart_records'
import { openFrom } from '../parts/open_from'
import type { HeadsOfType } from '../screens'

const open = openFrom('ExpenseListExpanded')

/** The heads of one type, to which another can be added. */
export class HeadPickerState {
  readonly heads = signal<readonly Head[]>([])

  constructor(
    private readonly page: Handle<PickedAccount>,
    private readonly given: HeadsOfType,
  ) {
    this.heads.value = given.heads
  }

  dispose() {
    EventHandler.lastClassName = 'expense_list_expanded'
  }

  pick = ({ key, name_bn }: Head) => this.page.close([key, name_bn])

  /** It isn't picked by that. */
  add = async () => {
    const { title, rootAccount, accountType } = this.given
    const otherAccounts = this.heads.peek()
    const added = await open('AddUpdateAccount', { title, rootAccount, accountType, otherAccounts }).result
    if (added && added !== true) this.heads.value = [...this.heads.peek(), added]
  }
}
