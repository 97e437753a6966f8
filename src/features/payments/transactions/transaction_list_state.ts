import type { Handle } from '../../../app/page_stack'
import { sum } from '../../../common/formats/decimals'
import { type ListPage, Paged } from '../../../common/ui/paged'
import { type Transaction, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'

export interface ListedTransaction extends Transaction {
  /** True if a heading with the day and its total is shown above the transaction. */
  isDayHead: boolean
  dayTotal: number
}

const pageSize = 15

/** The state of the page with the digital transactions, grouped by day. */
export class TransactionListState {
  readonly transactions: Paged<ListedTransaction>
  readonly #repository = new TransactionRepository()
  readonly #failures: PaymentFailures

  constructor(page: Handle) {
    this.#failures = new PaymentFailures(page)
    this.transactions = new Paged(page, () => this.#pageAt(0, new Set()), {
      keyOf: ({ id }) => id,
      onFailure: this.#failures.showAndLeave,
    })
  }

  /** Loads a page without the transactions in `known`, which new payments may have pushed onto this page. */
  async #pageAt(offset: number, known: ReadonlySet<number>): Promise<ListPage<ListedTransaction>> {
    const page = await this.#failures.clearAfter(
      this.#repository.getTransactions({ limit: pageSize, offset }),
    )
    const isNew = ({ id }: Transaction) => id === undefined || !known.has(id)
    const items = groupedByDay(page.filter(isNew))
    const ids = new Set([...known, ...page.flatMap(({ id }) => id ?? [])])
    return { items, next: () => this.#pageAt(offset + pageSize, ids) }
  }
}

/** Marks the first of successive transactions with the same day, and stores their total in it. */
export function groupedByDay(transactions: readonly Transaction[]): ListedTransaction[] {
  const listed = transactions.map((transaction, index) => ({
    ...transaction,
    isDayHead: transaction.entry_at !== transactions[index - 1]?.entry_at || index === 0,
    dayTotal: 0,
  }))
  let head = listed[0]
  for (const transaction of listed) {
    if (transaction.isDayHead) head = transaction
    head!.dayTotal = sum([head!.dayTotal, transaction.amount]).toNumber()
  }
  return listed
}
