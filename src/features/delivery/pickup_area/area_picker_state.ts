import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { normalizeForSearch, normalizeQuery } from '../../../common/formats/search_text'
import { Debouncer } from '../../../common/ui/form/debouncer'
import { Loaded } from '../../../common/ui/loaded'
import type { Area } from '../data/delivery_replies'
import { DeliveryRepository } from '../data/delivery_repository'

/** The state of the page on which the owner chooses a district, or a thana of a district. */
export class AreaPickerState {
  readonly areas: Loaded<readonly Area[]>
  readonly isSearching = signal(false)
  readonly searchText = signal('')
  /** The text by which the list is filtered. It follows `normalizeForSearch` when the owner pauses typing. */
  readonly query = signal('')
  readonly found = computed(() => find(this.areas.value.value ?? [], this.query.value))
  /**
   * The name of the tapped area, or of the first one before any tap. Undefined while the search hides it, so
   * that the owner can't confirm an area without seeing it.
   */
  readonly selectedName = computed(() => {
    const name = this.#tappedName.value ?? this.areas.value.value?.[0]?.name
    return this.found.value.some(area => area.name === name) ? name : undefined
  })
  readonly #tappedName = signal<string | undefined>(undefined)
  readonly #typing = new Debouncer(() => this.#search())

  constructor(
    private readonly page: Handle<string>,
    /** The district whose thanas are shown. If it is undefined, the districts are shown. */
    district: string | undefined,
  ) {
    const repository = new DeliveryRepository()
    const ask = () => (district === undefined ? repository.getDistricts() : repository.getThanas(district))
    this.areas = new Loaded(page, ask)
  }

  select = ({ name }: Area) => {
    this.#tappedName.value = name
  }

  /** Opens the search. The next press of the back key only closes it, and the list stays filtered. */
  startSearch = () => {
    this.isSearching.value = true
    this.page.onBack = () => {
      this.isSearching.value = false
      this.page.onBack = undefined
    }
  }

  search = (text: string) => {
    this.searchText.value = text
    this.#typing.restart()
  }

  /** Filters the list by the latest text, then closes the page with the selected area if it isn't hidden. */
  confirm = () => {
    this.#search()
    const name = this.selectedName.peek()
    if (name) this.page.close(name)
  }

  dispose() {
    this.#typing.cancel()
  }

  #search() {
    this.query.value = this.searchText.peek()
  }
}

function find(areas: readonly Area[], query: string): readonly Area[] {
  const wanted = normalizeQuery(query)
  return areas.filter(({ name = '' }) => normalizeForSearch(name).includes(wanted))
}
