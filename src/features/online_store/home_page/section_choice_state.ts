import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { throwMissing } from '../../../common/api/api_failure'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../../common/ui/loaded'
import { CategoryRepository } from '../../catalogue/data/category_repository'
import { CollectionRepository } from '../../catalogue/data/collection_repository'
import type { HomePageSection } from '../data/home_page'
import { StoreRepository } from '../data/store_repository'
import type { SectionKind } from './section_kinds'

/** An item that the owner can choose, with the section that it adds to the home page. */
export interface Offer {
  label: string
  /** The address of the item's picture. Undefined for categories and collections. */
  image?: string | undefined
  section: HomePageSection
}

/** The state of the page on which the owner chooses new sections of one kind. */
export class SectionChoiceState {
  readonly offers: Loaded<readonly Offer[]>
  readonly ticked = signal<ReadonlySet<Offer>>(new Set())

  constructor(
    private readonly page: Handle<HomePageSection[]>,
    kind: SectionKind,
  ) {
    askBeforeLeaving(page, this)
    this.offers = new Loaded(page, loaders[kind])
  }

  get isTouched() {
    return this.ticked.peek().size > 0
  }

  tick = (offer: Offer) => {
    const ticked = new Set(this.ticked.value)
    if (!ticked.delete(offer)) ticked.add(offer)
    this.ticked.value = ticked
  }

  /** Closes the page with the chosen sections, in the order of the list. */
  add = () => {
    const chosen = this.offers.value.peek()?.filter(offer => this.ticked.peek().has(offer)) ?? []
    if (chosen.length > 0) this.page.close(chosen.map(({ section }) => section))
  }
}

const loaders: Record<SectionKind, () => Promise<Offer[]>> = {
  async category() {
    const categories = (await new CategoryRepository().getStoreCategories()) ?? throwMissing()
    return categories.map(({ id, name = '' }) => ({
      label: name,
      section: { type: 'category', typeId: id, name, settingType: 'Category' },
    }))
  },
  async collection() {
    const collections = await new CollectionRepository().getCollections()
    return collections.map(({ id, name = '' }) => ({
      label: name,
      section: { type: 'collection', typeId: id, name, settingType: 'Collection' },
    }))
  },
  async system() {
    const blocks = await new StoreRepository().getSystemSections()
    return blocks.map(({ name, bnText = '', image = '' }) => ({
      label: bnText,
      image,
      section: { type: name, name, settingType: 'System Defined' },
    }))
  },
}
