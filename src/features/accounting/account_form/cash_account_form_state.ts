import { type Handle, pageStack } from '../../../app/page_stack'
import type { Envelope } from '../../../common/api/envelope'
import { openLeaveEntryDialog } from '../../../common/ui/dialogs/leave_entry_dialog'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import type { CashAccount } from '../data/account_records'
import { CashAccountRepository, cashType } from '../data/cash_account_repository'
import type { Head } from '../data/chart_records'
import { ChartRepository, isAddedAs, nothingToSend, signedBalance } from '../data/chart_repository'
import { BookChange } from '../parts/book_change'
import { BookScreen } from '../parts/book_screen'
import { AccountFields } from './account_fields'

const screen = new BookScreen('account_create_update')

type NewAccount = AccountFields['names'] & AccountFields['opening']

/** The state of the form that edits a cash account, or adds one if `account` is undefined. */
export class CashAccountFormState {
  readonly fields: AccountFields
  readonly dispose = screen.leave
  readonly #repository = new CashAccountRepository()
  readonly #change = new BookChange()
  readonly #adding = new SafeRepeat(
    (account: NewAccount, found: Head | undefined, isAsFound) =>
      found ? this.#correct(found, account, isAsFound) : this.#repository.create(account),
    account => new ChartRepository().findAdded({ ...account, ...cashType }, this.others),
  )

  constructor(
    private readonly page: Handle,
    readonly account: CashAccount | undefined,
    private readonly others: readonly CashAccount[] = [],
  ) {
    this.fields = new AccountFields(account)
    page.onBack = this.leave
    if (account) {
      screen.logEvent('view_edit_account_form', { 'account name': account.name, 'account type': 'cash' })
    } else {
      screen.logEvent('view_new_acc_form')
    }
  }

  /** Always false for a stored debt, since the field accepts no negative balance. */
  get canOpeningBalanceChange(): boolean {
    if (!this.account) return true
    const { should_opening_balance_update = false, opening_balance = 0 } = this.account
    return should_opening_balance_update && opening_balance >= 0
  }

  save = async () => {
    const { account, fields } = this
    if (!fields.checkName()) return
    const isSaved = await this.#change.make(
      () =>
        account
          ? this.#repository.update(account.id!, { ...fields.names, opening_balance: fields.openingValue })
          : this.#adding.make({ ...fields.names, ...fields.opening }),
      account ? 'অ্যাকাউন্ট সফল ভাবে আপডেট হয়েছে' : 'অ্যাকাউন্ট সফল ভাবে যোগ হয়েছে',
      { onRefusal: logRefusal },
    )
    if (isSaved) this.#close()
  }

  leave = () => {
    if (!this.fields.form.isTouched) return this.#close()
    const [message, stay] = this.account
      ? ['আপনার অ্যাকাউন্ট এখনও আপডেট হয়নি, অ্যাকাউন্ট আপডেট করায় ফেরত যেতে চান? ', 'অ্যাকাউন্ট আপডেট করুন']
      : ['আপনার অ্যাকাউন্ট এখনও যোগ হয়নি, অ্যাকাউন্ট যোগ করায় ফেরত যেতে চান? ', 'অ্যাকাউন্ট যোগ করুন']
    openLeaveEntryDialog(message!, stay!, this.#close)
  }

  /**
   * Closes the page. If an edited account has changed, or may have, also closes its ledger on the page below,
   * which still shows the old account.
   */
  #close = () => pageStack.leave(this.page, this.account && this.#change.hasChanged ? 2 : 1)

  /**
   * Changes the account that an earlier attempt has added (`found`) to what the form contains now. Sends
   * nothing if they are the same.
   */
  async #correct(found: Head, account: NewAccount, isAsFound: boolean): Promise<Envelope> {
    if (isAsFound && isAddedAs({ ...account, ...cashType })(found)) return nothingToSend
    return this.#repository.update(found.id!, { ...account, opening_balance: signedBalance(account) })
  }
}

function logRefusal({ code, message }: Envelope) {
  screen.logEvent('get_form_submission_error', {
    'error code': `${code ?? null}`,
    'error message': `${message ?? null}`,
  })
}
