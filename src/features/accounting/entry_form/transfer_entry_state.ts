import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { PickedAccount } from '../data/account_records'
import type { StoredEntry } from '../data/entry_records'
import { BookScreen } from '../parts/book_screen'
import { EntryForm, type EntryKind, missingAccount } from './entry_form'

const transfer: EntryKind = {
  type: 'Transfer',
  screen: new BookScreen('transfer_entry_main'),
  leaveMessage: 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান?',
}

/** The state of the form for a transfer between two cash accounts, which may be the same one. */
export class TransferEntryState {
  readonly form: EntryForm
  readonly from = signal<PickedAccount>(['cash', 'ক্যাশ'])
  readonly to = signal<PickedAccount>(['cash', 'ক্যাশ'])
  readonly dispose = transfer.screen.leave
  readonly #isChecked = signal(false)
  /** Only sets the colour of the button, which can always be pressed. */
  readonly isComplete = computed(() => this.form.amount.value !== '' || this.#isChecked.value)

  constructor(page: Handle, stored?: StoredEntry) {
    this.form = new EntryForm(page, transfer, stored)
    if (!stored) return
    this.from.value = [stored.credit_account_key, stored.credit_account_name_bn]
    this.to.value = [stored.debit_account_key, stored.debit_account_name_bn]
  }

  /** Returns true if the card of this side is marked red. Only a stored transfer can lack an account. */
  isMissing = (side: 'from' | 'to') => this.#isChecked.value && !this[side].value[1]

  choose = async (side: 'from' | 'to') => {
    this[side].value = (await transfer.screen.open('AllAccountList').result) ?? this[side].peek()
  }

  submit = async () => {
    const [from, to] = [this.from.peek(), this.to.peek()]
    this.#isChecked.value = true
    if (!this.form.check(from[1] && to[1] ? undefined : missingAccount)) return
    await this.form.send(
      { from_account_key: from[0], to_account_key: to[0] },
      { 'withdraw acc': `${from[0] ?? null}`, 'deposit acc': `${to[0] ?? null}` },
    )
  }
}
