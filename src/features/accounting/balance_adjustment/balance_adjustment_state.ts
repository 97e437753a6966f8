import { type Signal, signal } from '@preact/signals'
import Big from 'big.js'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { StringExtension } from '../../../common/formats/all_extension'
import { dateTimeOf, dateTimeText } from '../../../common/formats/date_util'
import { OneChange } from '../../../common/ui/one_change'
import type { CashAccount } from '../data/account_records'
import { BalanceAdjustmentRepository } from '../data/balance_adjustment_repository'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'

/** Sets right what an account holds: the difference is booked as an income or an expense. */
export class BalanceAdjustmentState {
  /** What it should hold. */
  readonly balance = signal('')
  readonly isRefused = signal(false)
  readonly account: Signal<CashAccount>
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<boolean>,
    [first]: readonly [CashAccount, ...CashAccount[]],
  ) {
    this.account = signal(first)
  }

  balanceChanged = () => {
    this.isRefused.value = this.balance.peek() === ''
  }

  chooseAccount = async () => {
    this.account.value = (await openScreen('AccountListPicker').result) ?? this.account.peek()
  }

  /** The page below loads all the same. */
  notNow = () => this.page.close(true)

  submit = async () => {
    const wanted = StringExtension.toDouble(this.balance.peek())
    const { balance, key } = this.account.peek()
    this.isRefused.value = wanted === undefined
    if (wanted === undefined || balance === undefined) return
    const isBooked = await this.#change.make(() => book(new Big(wanted).minus(balance), key))
    if (!isBooked) return
    await LedgrinCommonUtil.showSingleButtonDialog('অ্যাকাউন্ট অ্যাডজাস্ট সফল হয়েছে।')
    this.page.close(true)
  }
}

/** Also a difference of nothing. */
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
