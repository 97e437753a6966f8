import { computed, type Signal, signal } from '@preact/signals'
import type { Handle } from '../../app/page_stack'
import { isOffline } from '../api/api_failure'
import { Loaded } from './loaded'
import { showFailure } from './toasts/toasts'

/** One page of a list, as a request returns it. */
export interface ListPage<Item> {
  items: readonly Item[]
  /** Requests the next page. Undefined on the last page. A page without new entries ends the list as well. */
  next?: (() => Promise<ListPage<Item>>) | undefined
}

/** All pages loaded so far. */
interface Pages<Item, Filter> extends ListPage<Item> {
  filter: Filter
  /** The number of the load that these pages belong to. When it changes, `PagedList` scrolls to the top. */
  load: number
}

type Substitute<Item> = ((error: unknown) => ListPage<Item>) | ((error: unknown) => void)

interface Options<Item, Filter> {
  /** Returns the key of an entry. Further entries with the same key are ignored, unless it is undefined. */
  keyOf: (item: Item) => string | number | undefined
  /** The initial filter. Undefined for a list without filters. */
  filter?: Filter
  /** Sorts or sums up all entries loaded so far. Called after each page. */
  arrange?: (items: readonly Item[]) => readonly Item[]
  /**
   * Called for each page that fails, instead of showing a toast. It can return a page to show if there are no
   * earlier ones.
   */
  onFailure?: Substitute<Item>
  /**
   * Called when there is no network. It can return a page as well. Otherwise, the first page is requested
   * again when the network is back.
   */
  onOffline?: Substitute<Item>
}

/**
 * A list that is loaded one page at a time. A reload replaces all pages with the first one. If it fails, the
 * old pages stay, and their filter is selected again.
 */
export class Paged<Item, Filter = undefined> extends Loaded<Pages<Item, Filter>> {
  /** The selected filter. If its first page can't be loaded, the previous filter is selected again. */
  readonly filter: Signal<Filter>
  readonly isLoadingNext = computed(() => this.#loadingNextOf.value === this.value.value?.load)
  /** The number of the load whose next page is being requested. 0 if there is no request. */
  readonly #loadingNextOf = signal(0)
  #loads = 0

  constructor(
    page: Pick<Handle, 'isOpen'>,
    private readonly askFirst: (filter: Filter) => Promise<ListPage<Item>>,
    readonly options: Options<Item, Filter>,
  ) {
    const substitute = (error: unknown) => {
      const instead = this.#tell(error)
      return instead === undefined ? undefined : this.#begin(instead)
    }
    super(page, () => this.#loadFirst(), { onFailure: substitute, onOffline: substitute })
    this.filter = signal(options.filter as Filter)
  }

  /** Undefined while another filter is loading. If that fails, the old rows are shown again. */
  override get shown() {
    const pages = this.value.value
    return pages?.filter === this.filter.value ? pages : undefined
  }

  get items(): readonly Item[] {
    return this.value.value?.items ?? []
  }

  selectFilter = (filter: Filter): Promise<void> => {
    this.filter.value = filter
    return this.load()
  }

  /** Loads the next page, unless there is none or it is loading already. Can be repeated after a failure. */
  loadNext = async (): Promise<void> => {
    const { next, load } = this.value.peek() ?? {}
    if (!next || !load || this.isLoadingNext.peek()) return
    this.#loadingNextOf.value = load
    const isOvertaken = () => this.value.peek()?.next !== next || !this.page.isOpen
    try {
      const page = await next()
      if (!isOvertaken()) this.value.value = withPage(this.value.peek()!, page, this.options)
    } catch (error) {
      if (!isOvertaken()) this.#tell(error)
    }
    if (this.#loadingNextOf.peek() === load) this.#loadingNextOf.value = 0
  }

  /**
   * Reads all loaded pages again in the background. The list keeps its length and scroll position, and a
   * failure is only logged.
   */
  refresh = async (): Promise<void> => {
    const shown = this.value.peek()
    if (!shown) return
    try {
      let read = withPage({ ...shown, items: [] }, await this.askFirst(shown.filter), this.options)
      while (read.next && read.items.length < shown.items.length) {
        read = withPage(read, await read.next(), this.options)
      }
      if (this.value.peek() === shown && this.page.isOpen) this.value.value = read
    } catch (error) {
      console.error(error)
    }
  }

  async #loadFirst() {
    this.#loads += 1
    const load = this.#loads
    try {
      return this.#begin(await this.askFirst(this.filter.peek()))
    } catch (error) {
      const shown = this.value.peek()
      if (shown && load === this.#loads) this.filter.value = shown.filter
      throw error
    }
  }

  /**
   * Returns the list with its first page. It can use the current filter and load number, because `Loaded`
   * ignores the replies of older loads.
   */
  #begin(page: ListPage<Item>) {
    return withPage({ items: [], filter: this.filter.peek(), load: this.#loads }, page, this.options)
  }

  #tell(error: unknown) {
    const { onFailure = showFailure, onOffline } = this.options
    if (!isOffline(error)) return onFailure(error)
    if (onOffline) return onOffline(error)
    // Without rows, the page itself says that there is no network.
    if (this.value.peek()) showFailure(error)
  }
}

function withPage<Item, Filter>(
  shown: Pages<Item, Filter>,
  { items, next }: ListPage<Item>,
  { keyOf, arrange = all => all }: Options<Item, Filter>,
): Pages<Item, Filter> {
  const known = new Set(shown.items.map(keyOf))
  const added = items.filter(item => {
    const key = keyOf(item)
    const isNew = key === undefined || !known.has(key)
    known.add(key)
    return isNew
  })
  // Ends the list: a back-end that repeats its last page would be asked forever.
  if (added.length === 0) return { ...shown, next: undefined }
  return { ...shown, next, items: arrange([...shown.items, ...added]) }
}
