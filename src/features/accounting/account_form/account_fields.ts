import { signal } from '@preact/signals'
import { StringExtension } from '../../../common/formats/all_extension'

/** What both account forms ask for. */
export class AccountFields {
  readonly name = signal('')
  readonly openingBalance = signal('')
  /** Whether the account begins with money or with a debt. */
  readonly balanceType = signal<'positive' | 'negative'>('positive')
  /** Only the colour of the button: it can always be pressed. */
  readonly canSubmit = signal(false)
  readonly isNameMissing = signal(false)

  /** The account to edit has a name in English, and perhaps another one in Bengali. */
  constructor(
    private readonly edited?: {
      name?: string | undefined
      name_bn?: string | undefined
      opening_balance?: number | undefined
    },
  ) {
    if (!edited) return
    this.name.value = edited.name ?? ''
    this.openingBalance.value = edited.opening_balance === undefined ? '' : String(edited.opening_balance)
    this.canSubmit.value = this.name.peek() !== ''
  }

  get openingValue(): number {
    return StringExtension.toDouble(this.openingBalance.peek()) ?? 0
  }

  get hasEntry(): boolean {
    return this.name.peek() !== '' || this.openingValue !== 0
  }

  /** One text is typed for both names. Untouched, each stays what it was. */
  get names(): { name: string; name_bn: string | undefined } {
    const name = this.name.peek()
    return { name, name_bn: name === this.edited?.name ? this.edited.name_bn : name }
  }

  checkName = (): boolean => {
    const hasName = this.name.peek() !== ''
    this.canSubmit.value = hasName
    this.isNameMissing.value = !hasName
    return hasName
  }
}
