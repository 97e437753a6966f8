import { computed, signal } from '@preact/signals'
import Big from 'big.js'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { realText } from '../../../../common/api/json_text'
import { readNumber } from '../../../../common/formats/amounts'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../../common/ui/form/field_form'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { EnteredBatch } from '../../data/entered_batch'
import { type CashAccount, FormChoicesRepository } from '../../data/form_choices_repository'

/** The state of the form for one batch of stock. `missing` is the first value that the books still need. */
export class AddStockState {
  readonly quantity = signal('')
  readonly unitPrice = signal('')
  /** The part that was paid at once when buying on credit. */
  readonly paidAmount = signal('0')
  readonly supplier = signal<Pick<EnteredBatch, 'supplierID' | 'supplierName'>>({})
  readonly account = signal<CashAccount | undefined>(undefined)
  readonly form = new FieldForm()

  readonly hasQuantity = computed(() => numberOf(this.quantity.value) > 0)
  /** True if a price was entered. A purchase without a price isn't recorded in the books. */
  readonly hasPrice = computed(() => this.unitPrice.value !== '')
  readonly total = computed(() =>
    new Big(numberOf(this.quantity.value)).times(numberOf(this.unitPrice.value)).toNumber(),
  )
  /** The amount still owed. Negative if more was paid than the total, which is allowed. */
  readonly due = computed(() => new Big(this.total.value).minus(numberOf(this.paidAmount.value)).toNumber())
  /**
   * True for a purchase on credit. If exactly the total is paid, it counts as paid instead. The owner's
   * choice is remembered, since an amount may be half typed. A stored batch stays on credit until an amount
   * is changed: if part of it was sold, its lower total may happen to equal what was paid.
   */
  readonly isDue = computed(() => {
    const isPaidInFull = this.hasQuantity.value && this.due.value === 0
    return this.#wantsDue.value && (!isPaidInFull || this.#amounts.value === this.#amountsAtFirst)
  })
  /** True for a purchase on credit of which nothing has been paid yet. */
  readonly needsNoAccount = computed(() => this.isDue.value && numberOf(this.paidAmount.value) === 0)
  readonly missing = computed(() => this.#findMissing())
  /**
   * True while the missing value is marked. Not right after the owner has chosen between paid and credit,
   * since the other values are usually entered next.
   */
  readonly isMissingMarked = signal(false)
  readonly #wantsDue = signal(false)
  readonly #amounts = computed(() =>
    [this.quantity, this.unitPrice, this.paidAmount].map(({ value }) => numberOf(value)).join(),
  )
  readonly #amountsAtFirst: string | undefined

  constructor(
    private readonly page: Handle<EnteredBatch>,
    private readonly edited: EnteredBatch | undefined,
  ) {
    askBeforeLeaving(page, this.form)
    if (!edited) return
    const { amount, buyingPrice, amountCleared, supplierID, supplierName, selectedAccount } = edited
    this.quantity.value = amount === undefined ? '' : realText(amount)
    this.unitPrice.value = buyingPrice ? realText(buyingPrice) : ''
    this.paidAmount.value = amountCleared === undefined ? '0' : realText(amountCleared)
    this.#wantsDue.value = edited.transactionType !== 'paid'
    this.#amountsAtFirst = this.#amounts.peek()
    this.supplier.value = { supplierID, supplierName }
    this.account.value = selectedAccount
  }

  /** Chooses the cash account, or adds the name to a stored batch's account, which has only a key. */
  loadAccounts = async () => {
    const accounts = await new FormChoicesRepository().getCashAccounts().catch(console.error)
    if (!accounts) return
    const wanted = this.account.value?.key ?? 'cash'
    this.account.value = accounts.find(({ key }) => key === wanted) ?? this.account.value
    this.isMissingMarked.value = true
  }

  amountChanged = () => {
    this.isMissingMarked.value = true
  }

  choosePaid = () => {
    this.form.touch()
    this.#wantsDue.value = false
    this.isMissingMarked.value = false
  }

  chooseDue = () => {
    if (this.isDue.value) return
    this.form.touch()
    this.paidAmount.value = '0'
    this.#wantsDue.value = true
    this.isMissingMarked.value = false
  }

  askForQuantity = () => toasts.showInfo('প্রথমে স্টক যোগ করুন ')

  chooseSupplier = async () => {
    const contact = await openScreen('CustomerListView').result
    if (!contact) return
    this.supplier.value = { supplierID: contact.id, supplierName: contact.name }
    this.isMissingMarked.value = true
  }

  chooseAccount = async () => {
    const account = await openScreen('SelectAccount').result
    if (!account) return
    this.account.value = account
    this.isMissingMarked.value = true
  }

  isMarked = (entry: 'supplier' | 'account') => this.isMissingMarked.value && this.missing.value === entry

  save = () => {
    if (!this.hasQuantity.value) this.quantity.value = ''
    this.isMissingMarked.value = true
    if (!this.form.validate() || this.missing.value) return
    const isMeantAsCredit = this.hasPrice.value && this.#wantsDue.value
    this.page.close({
      id: this.edited?.id,
      serial: this.edited?.serial,
      amount: numberOf(this.quantity.value),
      buyingPrice: numberOf(this.unitPrice.value),
      ...this.supplier.value,
      selectedAccount: this.account.value,
      transactionType: isMeantAsCredit && this.isDue.value ? 'due' : 'paid',
      // An amount typed before the owner chose "paid" doesn't count.
      amountCleared: isMeantAsCredit ? readNumber(this.paidAmount.value) : 0,
    })
  }

  #findMissing() {
    if (!this.hasQuantity.value) return 'quantity'
    if (!this.hasPrice.value) return undefined
    if (!this.isDue.value) return this.account.value ? undefined : 'account'
    const { supplierID, supplierName } = this.supplier.value
    if (supplierID === undefined || supplierName === undefined) return 'supplier'
    return this.paidAmount.value === '' ? 'paidAmount' : undefined
  }
}

function numberOf(text: string): number {
  return readNumber(text) ?? 0
}
