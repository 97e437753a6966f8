import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import { type Transaction, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'

/** So long after the last key the back-end is asked. */
const typingPause = 500

/** Finds transactions by the customer's name or number. */
export class TransactionSearchState {
  readonly text = signal('')
  readonly query = computed(() => this.text.value.trim())
  readonly isSearching = signal(false)
  /** What the newest search has found; nothing before the first has ended. */
  readonly found: Paged<Transaction>
  #timer: ReturnType<typeof setTimeout> | undefined
  #searches = 0

  constructor(private readonly page: Handle) {
    const failures = new PaymentFailures(page)
    const repository = new TransactionRepository()
    this.found = new Paged(
      page,
      async () => ({
        items: await failures.until(repository.getTransactions({ q: this.query.peek() })),
      }),
      {
        keyOf: ({ id }) => id,
        onFailure: error => {
          this.found.value.value = undefined
          failures.ofPage(error)
        },
        onOffline: failures.ofQuestion,
      },
    )
  }

  dispose() {
    clearTimeout(this.#timer)
  }

  type = (text: string) => {
    this.text.value = text
    clearTimeout(this.#timer)
    this.#timer = setTimeout(this.#search, typingPause)
  }

  /** Empties the field, or leaves the page when it is empty. */
  clear = () => {
    if (this.query.peek()) this.text.value = ''
    else this.page.close()
  }

  #search = async () => {
    this.#searches += 1
    const search = this.#searches
    this.isSearching.value = true
    await this.found.load()
    if (search === this.#searches) this.isSearching.value = false
  }
}
