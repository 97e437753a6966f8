import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { AccountType } from '../data/chart_records'

/** A search among the types of the chart. */
export class TypeSearch {
  /** Nothing while it isn't open. */
  readonly text = signal<string | undefined>(undefined)

  constructor(private readonly page: Pick<Handle, 'onBack'>) {}

  /** The way back leads out of an open search first. */
  toggle = () => {
    const isOpen = this.text.peek() !== undefined
    this.text.value = isOpen ? undefined : ''
    this.page.onBack = isOpen ? undefined : this.toggle
  }

  /** English names in any case, Bengali ones as typed. */
  finds = ({ name = '', name_bn = '' }: AccountType): boolean => {
    const text = this.text.value ?? ''
    return name.toLowerCase().includes(text.toLowerCase()) || name_bn.includes(text)
  }
}
