import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { missing } from '../../../common/api/api_failure'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { shareText } from '../../../platform/share'
import { StoreRepository } from '../data/store_repository'
import type { StoreSettings } from '../data/store_settings'
import { settingsOnShow } from '../settings_on_show'
import { storeMenu } from '../store_menu'
import { type ChecklistStep, checklistSteps, isLive } from './checklist_steps'

/** Leads a new store to its first customers. */
export class StoreChecklistState {
  readonly settings: Loaded<StoreSettings>
  readonly steps = computed(() => {
    const settings = this.settings.value.value
    return settings ? checklistSteps(settings, this.#isShared.value) : undefined
  })
  readonly menuEntries = storeMenu({
    settings: () => this.#visit(openScreen('WebStoreSettingsView')),
    products: () => this.#openProducts(),
  })
  readonly #isShared = signal(false)
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange()

  constructor(private readonly page: Handle) {
    this.settings = new Loaded(page, async () => {
      const isFirst = this.settings.value.peek() === undefined
      const settings = await settingsOnShow(this.#repository.renewSettings())
      if (!checklistSteps(settings, false)) missing()
      // Whoever has come so far before has told his customers.
      if (isFirst && isLive(settings)) this.#isShared.value = true
      return settings
    })
  }

  /** One that can't be pressed yet does nothing. */
  pressStep = ({ action, isInvisible }: ChecklistStep) => {
    if (!isInvisible) void this.#actions[action]()
  }

  openDashboard = async () => {
    await openScreen('WebStoreDashboardView').result
    this.page.close()
  }

  #publish = async () => {
    const isPublished = await this.#change.make(async () => {
      const settings = await this.#repository.editSettings({ isWebstorePublished: 1 })
      this.settings.value.value = settings ?? { ...this.settings.value.peek(), isWebstorePublished: 1 }
    })
    // It may be all the same: the answer may have got lost.
    if (!isPublished) await this.settings.load()
  }

  #addProduct = async () => {
    const isAdded = await openScreen('AddProductView', { source: 'web_store_onboard' }).result
    if (isAdded) await this.settings.load()
  }

  #openProducts = () => this.#visit(openScreen('StockView', { openOnCategoryTab: false, source: '' }))

  /** What the owner does there may be a step of the list. */
  async #visit({ result }: { result: Promise<unknown> }) {
    await result
    await this.settings.load()
  }

  /** Counts as done, whatever the owner did with the sheet. */
  #share = async () => {
    await shareText(this.settings.value.peek()?.webLink ?? '', 'Check out my website ')
    this.#isShared.value = true
  }

  readonly #actions = {
    publish: this.#publish,
    add: this.#addProduct,
    publishProducts: this.#openProducts,
    share: this.#share,
  }
}
