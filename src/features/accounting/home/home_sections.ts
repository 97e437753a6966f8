import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import { HomeRepository } from '../data/home_repository'
import type { HomeEvent } from '../parts/home_event'

/** A part of the home page that loads and fails separately. Null after a failure. */
export type Section<Data> = Loaded<Data | null>
export type HomeSections = ReturnType<typeof homeSections>

/** Returns the sections in the order in which they are shown. Their balances are added to `event`. */
export function homeSections(page: Pick<Handle, 'isOpen'>, event: HomeEvent) {
  const repository = new HomeRepository()

  function section<Data>(ask: () => Promise<Data>, onLoaded?: (data: Data) => void): Section<Data> {
    const loaded = new Loaded<Data | null>(page, () => ask().catch(asNull))
    loaded.value.subscribe(data => {
      if (data != null) onLoaded?.(data)
    })
    return loaded
  }

  return {
    accounts: section(
      async () => {
        const { total_balance, list } = await repository.getCashAccounts()
        if (!list) throw new Error('the accounts are missing')
        return { total_balance, list }
      },
      ({ total_balance }) => event.add({ 'current balance': asText(total_balance) }),
    ),
    profit: section(repository.getProfit, ({ total_balance }) =>
      event.add({
        'net income type': isNegative(total_balance) ? 'Loss' : 'Profit',
        'net income': asText(total_balance),
      }),
    ),
    dues: section(repository.getDues, ({ total_balance }) =>
      event.add({
        'due balance type': isNegative(total_balance) ? 'Due' : 'Deposit',
        'due balance': asText(total_balance),
      }),
    ),
    reports: section(repository.getReports),
    recentEntries: section(repository.getRecentEntries),
    /** Loading this section sends the event, with the data that the other sections have added by then. */
    heads: section(repository.getHeadBalances, () => event.send()),
  }
}

export const isNegative = (amount: number | undefined) => (amount ?? 0) < 0

const asText = (amount: number | undefined) => String(amount ?? null)

function asNull(error: unknown): null {
  console.error(error)
  return null
}
