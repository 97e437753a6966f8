import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { searchText, wantedText } from '../../../common/formats/search_text'
import { TypingPause } from '../../../common/ui/form/typing_pause'
import { Loaded } from '../../../common/ui/loaded'
import type { Area } from '../data/delivery_replies'
import { DeliveryRepository } from '../data/delivery_repository'

/** The courier's districts, or the thanas of one, of which the page gives one back. */
export class AreaPickerState {
  readonly areas: Loaded<readonly Area[]>
  readonly isSearching = signal(false)
  readonly searchText = signal('')
  /** What the list is searched for: the text, once nobody types any more. */
  readonly query = signal('')
  readonly found = computed(() => find(this.areas.value.value ?? [], this.query.value))
  /** The first one until another is tapped. Nothing while the search hides it: nobody takes what he doesn't see. */
  readonly selectedName = computed(() => {
    const name = this.#tappedName.value ?? this.areas.value.value?.[0]?.name
    return this.found.value.some(area => area.name === name) ? name : undefined
  })
  readonly #tappedName = signal<string | undefined>(undefined)
  readonly #typing = new TypingPause(() => this.#search())

  constructor(
    private readonly page: Handle<string>,
    /** Whose thanas are asked for; nothing for the districts themselves. */
    district: string | undefined,
  ) {
    const repository = new DeliveryRepository()
    const ask = () => (district === undefined ? repository.getDistricts() : repository.getThanas(district))
    this.areas = new Loaded(page, ask)
  }

  select = ({ name }: Area) => {
    this.#tappedName.value = name
  }

  /** The way back now leads out of the search first, and the list stays as it was searched. */
  startSearch = () => {
    this.isSearching.value = true
    this.page.onBack = () => {
      this.isSearching.value = false
      this.page.onBack = undefined
    }
  }

  search = (text: string) => {
    this.searchText.value = text
    this.#typing.begin()
  }

  /** Nobody has to wait until the last key was searched for: what it hides isn't chosen. */
  confirm = () => {
    this.#search()
    const name = this.selectedName.peek()
    if (name) this.page.close(name)
  }

  dispose() {
    this.#typing.end()
  }

  #search() {
    this.query.value = this.searchText.peek()
  }
}

function find(areas: readonly Area[], query: string): readonly Area[] {
  const wanted = wantedText(query)
  return areas.filter(({ name = '' }) => searchText(name).includes(wanted))
}
