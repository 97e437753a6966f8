import { computed, type Signal, signal } from '@preact/signals'
import type { Handle } from '../../app/page_stack'
import { isOffline } from '../api/api_failure'
import { Loaded } from './loaded'
import { tellFailure } from './toasts/toasts'

/** What one request brings. */
export interface ListPage<Item> {
  items: readonly Item[]
  /** Asks for the page behind it. The list ends with a page that has none, or that brings nothing new. */
  next?: (() => Promise<ListPage<Item>>) | undefined
}

/** All pages so far. */
interface Pages<Item, Filter> extends ListPage<Item> {
  filter: Filter
  /** Which load they began with. */
  load: number
}

type Substitute<Item> = ((error: unknown) => ListPage<Item>) | ((error: unknown) => void)

interface Options<Item, Filter> {
  /** An entry that arrives twice stands once. One without a key always stands. */
  keyOf: (item: Item) => string | number | undefined
  /** What is asked for at first. Left out by a list that knows no filters. */
  filter?: Filter
  /** Orders or sums up all entries so far, whenever some have come. */
  arrange?: (items: readonly Item[]) => readonly Item[]
  /** Takes the place of the toast, for every page. What it gives is shown where nothing is shown yet. */
  onFailure?: Substitute<Item>
  /** The same without a network. Unless it gives something, the first page then waits for one. */
  onOffline?: Substitute<Item>
}

/**
 * A list that comes page by page, one at a time. Loading it again replaces all pages by the first; when that fails,
 * they stay, with the filter that they were asked for.
 */
export class Paged<Item, Filter = undefined> extends Loaded<Pages<Item, Filter>> {
  /** The one chosen last, which the rows follow. */
  readonly filter: Signal<Filter>
  readonly isLoadingNext = computed(() => this.#nextOf.value === this.value.value?.load)
  /** The load whose next page is on its way. */
  readonly #nextOf = signal(0)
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

  /** What another filter has found is no answer to this one. It comes back when this one fails. */
  override get shown() {
    const pages = this.value.value
    return pages?.filter === this.filter.value ? pages : undefined
  }

  get items(): readonly Item[] {
    return this.value.value?.items ?? []
  }

  choose = (filter: Filter): Promise<void> => {
    this.filter.value = filter
    return this.load()
  }

  /** Adds the next page, unless there is none or it is on its way. One that failed can be asked for again. */
  loadNext = async (): Promise<void> => {
    const { next, load } = this.value.peek() ?? {}
    if (!next || !load || this.isLoadingNext.peek()) return
    this.#nextOf.value = load
    const isOvertaken = () => this.value.peek()?.next !== next || !this.page.isOpen
    try {
      const page = await next()
      if (!isOvertaken()) this.value.value = withPage(this.value.peek()!, page, this.options)
    } catch (error) {
      if (!isOvertaken()) this.#tell(error)
    }
    if (this.#nextOf.peek() === load) this.#nextOf.value = 0
  }

  /** Reads in passing what is shown: the list keeps its length and its place, and nobody hears of a failure. */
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

  /** An answer that a newer load has overtaken is dropped, so this is always the newest one's. */
  #begin(page: ListPage<Item>) {
    return withPage({ items: [], filter: this.filter.peek(), load: this.#loads }, page, this.options)
  }

  #tell(error: unknown) {
    const { onFailure = tellFailure, onOffline } = this.options
    if (!isOffline(error)) return onFailure(error)
    if (onOffline) return onOffline(error)
    // Where nothing is shown, the page itself says that it waits for a network.
    if (this.value.peek()) tellFailure(error)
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
  // A back-end that repeats its last page would be asked for ever.
  if (added.length === 0) return { ...shown, next: undefined }
  return { ...shown, next, items: arrange([...shown.items, ...added]) }
}
