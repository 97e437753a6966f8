import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Loaded } from '../../../common/ui/loaded'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { Head } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { openFrom } from '../parts/open_from'

const open = openFrom('accounting_child_list')

/** The accounts under one type of the chart. */
export class HeadListState {
  readonly accounts: Loaded<readonly Head[]>

  constructor(
    page: Handle,
    private readonly given: ScreenArguments<'AccountingChildList'>,
  ) {
    const { rootAccount, accountType } = given
    this.accounts = new Loaded(page, () => new ChartRepository().getHeads(rootAccount, accountType))
  }

  dispose() {
    EventHandler.lastClassName = 'account_child_list'
  }

  edit = (account: Head) =>
    account.editable
      ? this.#openForm(account)
      : ToastUtils.instance.showSnackBar('এই অ্যাকাউন্টটি এডিট করা সম্ভব নয়।')

  add = () => this.#openForm()

  async #openForm(account?: Head) {
    const { title, rootAccount, accountType } = this.given
    const otherAccounts = this.accounts.value.peek() ?? []
    const form = open('AddUpdateAccount', { title, rootAccount, accountType, otherAccounts, account })
    if (await form.result) await this.accounts.load()
  }
}
