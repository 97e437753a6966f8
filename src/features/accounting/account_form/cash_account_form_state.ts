import { type Handle, pageStack } from '../../../app/page_stack'
import type { Envelope } from '../../../common/api/envelope'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { CashAccount } from '../data/account_records'
import { CashAccountRepository } from '../data/cash_account_repository'
import { BookChange } from '../parts/book_change'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { AccountFields } from './account_fields'

const screen = 'account_create_update'

/** A cash account: a new one, or one to edit. */
export class CashAccountFormState {
  readonly fields: AccountFields
  readonly #repository = new CashAccountRepository()
  readonly #change = new BookChange()

  constructor(
    private readonly page: Handle<boolean>,
    readonly account: CashAccount | undefined,
  ) {
    this.fields = new AccountFields(account)
    page.onBack = this.leave
    if (account) tell('view_edit_account_form', { 'account name': account.name, 'account type': 'cash' })
    else tell('view_new_acc_form')
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  save = async () => {
    const { account, fields } = this
    if (!fields.checkName()) return
    const fieldsToSend = { ...fields.names, opening_balance: fields.openingValue }
    const saved = await this.#change.make(
      () =>
        account
          ? this.#repository.update(account.id!, fieldsToSend)
          : this.#repository.create(fieldsToSend, fields.balanceType.peek()),
      account ? 'অ্যাকাউন্ট সফল ভাবে আপডেট হয়েছে' : 'অ্যাকাউন্ট সফল ভাবে যোগ হয়েছে',
      { onRefusal: tellRefusal },
    )
    // The ledger under an edited account still shows its old name and balance.
    if (saved) pageStack.leave(this.page, account ? 2 : 1, true)
  }

  leave = () => {
    if (this.#change.isUnderWay) return
    if (!this.fields.hasEntry) return this.page.close(false)
    const [message, stay] = this.account
      ? ['আপনার অ্যাকাউন্ট এখনও আপডেট হয়নি, অ্যাকাউন্ট আপডেট করায় ফেরত যেতে চান? ', 'অ্যাকাউন্ট আপডেট করুন']
      : ['আপনার অ্যাকাউন্ট এখনও যোগ হয়নি, অ্যাকাউন্ট যোগ করায় ফেরত যেতে চান? ', 'অ্যাকাউন্ট যোগ করুন']
    LedgrinCommonUtil.showAreYouSureToLeaveEntryDialog(this.page, message, stay)
  }
}

function tellRefusal({ code, message }: Envelope) {
  tell('get_form_submission_error', {
    'error code': `${code ?? null}`,
    'error message': `${message ?? null}`,
  })
}

function tell(eventName: string, more: Record<string, string> = {}) {
  EventHandler.addNewAccountEventData({
    eventName,
    source: screen,
    medium: EventHandler.lastClassName,
    ...more,
  })
}
