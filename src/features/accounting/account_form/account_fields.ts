import { computed, signal } from '@preact/signals'
import { readNumber } from '../../../common/formats/amounts'
import { FieldForm } from '../../../common/ui/form/field_form'

interface EditedAccount {
  name?: string | undefined
  name_bn?: string | undefined
  opening_balance?: number | undefined
}

/** The fields that the forms for cash accounts and for heads have in common. */
export class AccountFields {
  readonly form = new FieldForm()
  readonly name = signal('')
  readonly openingBalance = signal('')
  /** Negative if a new account starts with a debt. */
  readonly balanceType = signal<'positive' | 'negative'>('positive')
  readonly isNameMissing = signal(false)
  /** Only sets the colour of the button, which can always be pressed. */
  readonly isComplete = computed(() => this.name.value !== '')

  constructor(private readonly edited?: EditedAccount) {
    this.name.value = edited?.name ?? ''
    this.openingBalance.value = String(edited?.opening_balance ?? '')
  }

  /**
   * The English and the Bengali name, for which the form has a single field. An account with a different
   * Bengali name keeps it until the text in the field is changed.
   */
  get names() {
    const name = this.name.peek()
    const stored = name === this.edited?.name ? this.edited.name_bn : undefined
    return { name, name_bn: stored || name }
  }

  /** The opening balance. Negative only for a stored debt, which can't be changed in the form. */
  get openingValue(): number {
    return readNumber(this.openingBalance.peek()) ?? 0
  }

  /** The opening balance of a new account, with its type. */
  get opening() {
    return { opening_balance: this.openingValue, balance_type: this.balanceType.peek() }
  }

  checkName = (): boolean => {
    this.isNameMissing.value = this.name.peek() === ''
    return !this.isNameMissing.peek()
  }
}
