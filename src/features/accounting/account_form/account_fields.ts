import { computed, signal } from '@preact/signals'
import { readNumber } from '../../../common/formats/amounts'
import { FieldForm } from '../../../common/ui/form/field_form'

interface EditedAccount {
  name?: string | undefined
  name_bn?: string | undefined
  opening_balance?: number | undefined
}

/** What both account forms ask for. */
export class AccountFields {
  readonly form = new FieldForm()
  readonly name = signal('')
  readonly openingBalance = signal('')
  /** Whether a new account begins with money or with a debt. */
  readonly balanceType = signal<'positive' | 'negative'>('positive')
  readonly isNameMissing = signal(false)
  /** Only the colour of the button: it can always be pressed. */
  readonly canSubmit = computed(() => this.name.value !== '')

  /** The account to edit has a name in English, and perhaps another one in Bengali. */
  constructor(private readonly edited?: EditedAccount) {
    this.name.value = edited?.name ?? ''
    this.openingBalance.value = String(edited?.opening_balance ?? '')
  }

  /** One text is typed for both names. Untouched, a Bengali one stays what it was. */
  get names() {
    const name = this.name.peek()
    const stored = name === this.edited?.name ? this.edited.name_bn : undefined
    return { name, name_bn: stored || name }
  }

  /** Below zero only for a stored debt, which nobody can change here. */
  get openingValue(): number {
    return readNumber(this.openingBalance.peek()) ?? 0
  }

  /** What a new account begins with. */
  get opening() {
    return { opening_balance: this.openingValue, balance_type: this.balanceType.peek() }
  }

  checkName = (): boolean => {
    this.isNameMissing.value = this.name.peek() === ''
    return !this.isNameMissing.peek()
  }
}
