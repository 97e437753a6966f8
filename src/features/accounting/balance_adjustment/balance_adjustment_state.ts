import { type Signal, signal } from '@preact/signals'
import Big from 'big.js'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { recordIfLost, type SentRequest } from '../../../common/api/late_request'
import { readNumber } from '../../../common/formats/amounts'
import { dateTimeOf, dateTimeText } from '../../../common/formats/dates'
import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure } from '../../../common/ui/toasts/toasts'
import { findUntilArrived } from '../../../common/ui/wait_for_late_request'
import type { CashAccount } from '../data/account_records'
import { BalanceAdjustmentRepository } from '../data/balance_adjustment_repository'
import { HomeRepository } from '../data/home_repository'
import { markBookChanged } from '../parts/book_version'

/**
 * The state of the form that corrects the balance of an account. The difference is booked as an income or an
 * expense.
 */
export class BalanceAdjustmentState {
  readonly form = new FieldForm()
  /** The balance that the account should have. */
  readonly balance = signal('')
  readonly isRefused = signal(false)
  readonly account: Signal<CashAccount>
  readonly #change = new OneChange()
  /** The last adjustment without a reply. The account may have the new balance already, or get it later. */
  #lost: (SentRequest & { wanted: number; key: string }) | undefined

  constructor(
    private readonly page: Handle,
    [first]: readonly [CashAccount, ...CashAccount[]],
  ) {
    this.account = signal(first)
    askBeforeLeaving(page, this.form)
  }

  balanceChanged = () => {
    this.isRefused.value = this.balance.peek() === ''
  }

  chooseAccount = async () => {
    this.account.value = (await openScreen('AccountListPicker').result) ?? this.account.peek()
  }

  notNow = () => this.page.close()

  submit = async () => {
    const wanted = readNumber(this.balance.peek())
    this.isRefused.value = wanted === undefined
    if (wanted === undefined || this.account.peek().balance === undefined) return
    if (!(await this.#change.run(() => this.#adjustTo(wanted), this.#fail))) return
    await openSuccessDialog('অ্যাকাউন্ট অ্যাডজাস্ট সফল হয়েছে।', 'large').result
    markBookChanged()
    this.page.close()
  }

  async #adjustTo(wanted: number) {
    const lost = this.#lost
    if (lost?.key === this.account.peek().key)
      await findUntilArrived(lost, () => this.#findBalance(lost.wanted))
    const { balance = 0, key } = this.account.peek()
    const difference = new Big(wanted).minus(balance)
    if (lost && difference.eq(0)) return
    const send = () => book(difference, key)
    await recordIfLost(send, request => {
      this.#lost = { ...request, wanted, key }
    })
  }

  /** Reads the account again. Returns true if it has this balance, and otherwise undefined. */
  async #findBalance(wanted: number): Promise<true | undefined> {
    const account = this.account.peek()
    this.account.value = (await new HomeRepository().getCashAccount(account.key)) ?? account
    return this.account.peek().balance === wanted || undefined
  }

  #fail = (error: unknown) => {
    if (mayHaveSucceeded(error)) markBookChanged()
    showFailure(error)
  }
}

/** Books the difference, even if it is 0. */
function book(difference: Big, key: string) {
  const amount = difference.abs().toNumber()
  const isIncome = difference.gte(0)
  const [from_account_key, to_account_key] = isIncome ? ['adjustment', key] : [key, 'adjustment']
  const date = dateTimeText(dateTimeOf(new Date()))
  return new BalanceAdjustmentRepository().adjust(
    { amount, from_account_key, to_account_key, date, amount_cleared: amount },
    isIncome ? 'income' : 'expense',
  )
}
