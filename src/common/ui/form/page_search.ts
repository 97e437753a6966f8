import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'

/** A search that opens in the bar of its page. The way back leads out of it before it leaves the page. */
export class PageSearch {
  /** Nothing while it isn't open. */
  readonly text = signal<string | undefined>(undefined)

  constructor(private readonly page: Pick<Handle, 'onBack'>) {}

  toggle = () => {
    const isOpen = this.text.peek() !== undefined
    this.text.value = isOpen ? undefined : ''
    this.page.onBack = isOpen ? undefined : this.toggle
  }
}
