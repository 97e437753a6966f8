import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'

/** A search in the title bar of a page. While it is open, the back key closes the search and not the page. */
export class PageSearch {
  /** Undefined while the search is closed. */
  readonly text = signal<string | undefined>(undefined)

  constructor(private readonly page: Pick<Handle, 'onBack'>) {}

  toggle = () => {
    const isOpen = this.text.peek() !== undefined
    this.text.value = isOpen ? undefined : ''
    this.page.onBack = isOpen ? undefined : this.toggle
  }
}
