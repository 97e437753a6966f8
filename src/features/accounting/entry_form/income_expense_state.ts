import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { FBAddToCart } from '../../../common/host/analytics/fb_add_to_cart'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { PickedAccount } from '../data/account_records'
import { ChartRepository } from '../data/chart_repository'
import type { StoredEntry } from '../data/entry_records'
import { loadingBeforePage } from '../parts/loading_before_page'
import { dueText, paidOf, sentAmount } from './entry_amounts'
import { EntryForm, missingAccount } from './entry_form'
import type { IncomeExpenseKind } from './income_expense_kinds'

type Choice = 'contact' | 'account' | 'head'

export const missingTexts: Record<Choice, string> = {
  contact: 'কন্টাক্ট সিলেক্ট করা বাকি আছে।',
  account: missingAccount,
  head: 'খাত সিলেক্ট করা বাকি আছে।',
}

/** The state of the form for an income or an expense, which may be partly due. */
export class IncomeExpenseState {
  readonly form: EntryForm
  readonly dispose
  readonly isDue = signal(false)
  /** The paid part of an entry that is due. */
  readonly paid = signal('')
  readonly head = signal<PickedAccount | undefined>(undefined)
  readonly account = signal<PickedAccount>(['cash', 'ক্যাশ'])
  readonly contact = signal<{ id: string; name: string } | undefined>(undefined)
  readonly dueText = computed(() => dueText(this.form.amount.value, this.paid.value))
  /** Only sets the colour of the button, which can always be pressed. */
  readonly isComplete = computed(
    () => this.form.amount.value !== '' && this.#missingChoices.value.length === 0,
  )
  /** The choices that the owner still has to make. */
  readonly #missingChoices = computed(() => {
    const open: Choice[] = []
    if (this.isDue.value && !this.contact.value) open.push('contact')
    if (!this.account.value[1]) open.push('account')
    if (!this.head.value) open.push('head')
    return open
  })
  /** The choices that were missing when the form was last submitted. */
  readonly #marked = signal<readonly Choice[]>([])
  readonly #asking = loadingBeforePage()

  constructor(
    page: Handle,
    readonly kind: IncomeExpenseKind,
    stored?: StoredEntry,
  ) {
    this.dispose = kind.screen.leave
    this.form = new EntryForm(page, kind, stored)
    if (stored) this.#fill(stored)
  }

  /** Returns true if the card of this choice is marked red. */
  isMissing = (choice: Choice) =>
    this.#marked.value.includes(choice) && this.#missingChoices.value.includes(choice)

  setDue = (isDue: boolean) => {
    this.isDue.value = isDue
    this.form.fields.touch()
  }

  chooseHead = async () => {
    const root = await this.#asking.run(() => new ChartRepository().getRoot(this.kind.root))
    if (!root) return
    if (!root.account_types?.length) return toasts.showSnackBar('কোন খাত পাওয়া যায়নি')
    this.head.value = (await this.kind.screen.open('ExpenseList', { root }).result) ?? this.head.peek()
  }

  chooseAccount = async () => {
    this.account.value = (await this.kind.screen.open('AllAccountList').result) ?? this.account.peek()
  }

  chooseContact = async () => {
    const { customer_id: id, customer_name: name } = (await new PlatformConnection().selectContact()) ?? {}
    if (id && name) this.contact.value = { id, name }
  }

  submit = async () => {
    const hasAmount = this.form.amount.peek() !== ''
    const open = this.#missingChoices.peek().filter(choice => hasAmount || choice !== 'head')
    this.#marked.value = open
    const last = open.at(-1)
    if (!this.form.check(last && missingTexts[last])) return
    const [head, account] = [this.head.peek()?.[0], this.account.peek()[0]]
    const isDue = this.isDue.peek()
    const isIncome = this.kind.root === 'income'
    // Limits only the value that is sent, not the text in the field: the mistake may be in the amount, which
    // the owner can still correct.
    const paid = paidOf(this.form.amount.peek(), this.paid.peek())
    const fields = {
      from_account_key: isIncome ? head : account,
      to_account_key: isIncome ? account : head,
      amount_cleared: isDue ? sentAmount(paid) || '0' : this.form.amountToSend,
      customer_id: this.contact.peek()?.id,
    }
    const details = {
      'payment type': isDue ? 'due' : 'paid',
      'withdraw acc': `${head ?? null}`,
      'deposit acc': `${account ?? null}`,
    }
    await this.form.send(fields, details, this.#logPurchase)
  }

  /** Sends the analytics event. For an expense, this happens even if the back-end has refused it. */
  #logPurchase = () => {
    void new FBAddToCart(this.kind.cartEvent, 1, Number(this.form.amountToSend)).send()
  }

  #fill(stored: StoredEntry) {
    const credit: PickedAccount = [stored.credit_account_key, stored.credit_account_name_bn]
    const debit: PickedAccount = [stored.debit_account_key, stored.debit_account_name_bn]
    const [head, account] = this.kind.root === 'income' ? [credit, debit] : [debit, credit]
    if (head[0]) this.head.value = head
    this.account.value = account
    const { amount, amount_cleared = 0, customer_details: { id, name = '' } = {} } = stored
    this.isDue.value = amount !== amount_cleared
    if (amount_cleared > 0) this.paid.value = String(amount_cleared)
    if (id) this.contact.value = { id, name }
  }
}
