import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { nameOrNumber } from '../../../common/formats/search_text'
import { Debouncer } from '../../../common/ui/form/debouncer'
import { Paged } from '../../../common/ui/paged'
import { type Transaction, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'

/** The state of the page that finds transactions by the customer's name or number. */
export class TransactionSearchState {
  readonly text = signal('')
  readonly query = computed(() => nameOrNumber(this.text.value))
  readonly isSearching = signal(false)
  /** The results of the latest search. There are none until the first search has ended. */
  readonly found: Paged<Transaction>
  readonly #typing = new Debouncer(() => void this.#search())
  /** The number of searches that were started. */
  readonly searches = signal(0)

  constructor(private readonly page: Handle) {
    const failures = new PaymentFailures(page)
    const repository = new TransactionRepository()
    // Removes the results of an earlier text, which would be wrong for this one.
    const forget = () => {
      this.found.value.value = undefined
    }
    this.found = new Paged(
      page,
      async () => ({
        items: await failures.clearAfter(repository.getTransactions({ q: this.query.peek() })),
      }),
      {
        keyOf: ({ id }) => id,
        onFailure: error => {
          forget()
          failures.showAndLeave(error)
        },
        onOffline: forget,
      },
    )
  }

  dispose() {
    this.#typing.cancel()
  }

  type = (text: string) => {
    this.text.value = text
    this.#typing.restart()
  }

  /** Empties the field, or closes the page if the field is empty already. */
  clear = () => {
    if (this.text.peek().trim()) this.text.value = ''
    else this.page.close()
  }

  async #search() {
    this.searches.value += 1
    const search = this.searches.peek()
    this.isSearching.value = true
    await this.found.load()
    if (search === this.searches.peek()) this.isSearching.value = false
  }
}
