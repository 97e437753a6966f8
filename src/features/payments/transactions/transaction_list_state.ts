import type { Handle } from '../../../app/page_stack'
import { sum } from '../../../common/formats/decimals'
import { type ListPage, Paged } from '../../../common/ui/paged'
import { type Transaction, TransactionRepository } from '../data/transaction_repository'
import { PaymentFailures } from '../parts/payment_failures'

export interface ListedTransaction extends Transaction {
  /** Whether a heading stands above it, with the date and the total of its day. */
  isDayHead: boolean
  dayTotal: number
}

const pageSize = 15

/** The digital transactions as they come, grouped by day. */
export class TransactionListState {
  readonly transactions: Paged<ListedTransaction>
  readonly #repository = new TransactionRepository()
  readonly #failures: PaymentFailures

  constructor(page: Handle) {
    this.#failures = new PaymentFailures(page)
    this.transactions = new Paged(page, () => this.#pageAt(0, new Set()), {
      keyOf: ({ id }) => id,
      onFailure: this.#failures.ofPage,
    })
  }

  /** Payments that come in meanwhile push earlier ones onto the next page: each counts once. */
  async #pageAt(offset: number, known: ReadonlySet<number>): Promise<ListPage<ListedTransaction>> {
    const page = await this.#failures.until(this.#repository.getTransactions({ limit: pageSize, offset }))
    const isNew = ({ id }: Transaction) => id === undefined || !known.has(id)
    const items = groupedByDay(page.filter(isNew))
    const ids = new Set([...known, ...page.flatMap(({ id }) => id ?? [])])
    return { items, next: () => this.#pageAt(offset + pageSize, ids) }
  }
}

/** Marks the first of each run of one day, and sums the run up. */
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
