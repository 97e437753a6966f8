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
import { type CashAccount, OffersRepository } from '../../data/offers_repository'

/** One batch as it is being entered, and what is still missing for the shop's accounts. */
export class AddStockState {
  readonly quantity = signal('')
  readonly unitPrice = signal('')
  /** What was paid at once of a purchase on credit. */
  readonly paidAmount = signal('0')
  readonly supplier = signal<Pick<EnteredBatch, 'supplierID' | 'supplierName'>>({})
  readonly account = signal<CashAccount | undefined>(undefined)
  readonly form = new FieldForm()

  readonly hasQuantity = computed(() => numberOf(this.quantity.value) > 0)
  /** Only a purchase with a price reaches the accounts. */
  readonly hasPrice = computed(() => this.unitPrice.value !== '')
  readonly total = computed(() =>
    new Big(numberOf(this.quantity.value)).times(numberOf(this.unitPrice.value)).toNumber(),
  )
  /** Below zero when more was paid than the whole costs; that is allowed. */
  readonly due = computed(() => new Big(this.total.value).minus(numberOf(this.paidAmount.value)).toNumber())
  /**
   * A purchase on credit, as the owner has chosen. What is paid in full is none, as long as that lasts: an amount may be
   * half typed. Of a stored batch pieces may have been sold, so its total says nothing before it is changed.
   */
  readonly isDue = computed(() => {
    const isPaidInFull = this.hasQuantity.value && this.due.value === 0
    return this.#wantsDue.value && (!isPaidInFull || this.#amounts.value === this.#amountsAtFirst)
  })
  /** Who pays nothing yet needs no account for it. */
  readonly needsNoAccount = computed(() => this.isDue.value && numberOf(this.paidAmount.value) === 0)
  readonly missing = computed(() => this.#findMissing())
  /** Nothing is marked right after the owner has said how he pays: he is about to choose the rest. */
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

  /** Chooses the cash box, or finds the chosen account again, of which a batch may know only the key. */
  loadAccounts = async () => {
    const accounts = await new OffersRepository().getCashAccounts().catch(console.error)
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
      // What was typed before the owner chose otherwise says nothing of the purchase.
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
