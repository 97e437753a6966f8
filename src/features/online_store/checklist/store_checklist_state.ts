import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { throwMissing } from '../../../common/api/api_failure'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { shareText } from '../../../platform/share'
import { StoreRepository } from '../data/store_repository'
import type { StoreSettings } from '../data/store_settings'
import { requireSettings } from '../require_settings'
import { storeMenu } from '../store_menu'
import { type ChecklistStep, checklistSteps, isLive } from './checklist_steps'

/** The state of the checklist that leads a new store to its first customers. */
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
      const settings = await requireSettings(this.#repository.renewSettings())
      if (!checklistSteps(settings, false)) throwMissing()
      // If the store was live before the checklist was opened, the step "share" counts as done.
      if (isFirst && isLive(settings)) this.#isShared.value = true
      return settings
    })
  }

  /** Starts the action of a step. Does nothing while an earlier step isn't done. */
  pressStep = ({ action, isLocked }: ChecklistStep) => {
    if (!isLocked) void this.#actions[action]()
  }

  openDashboard = async () => {
    await openScreen('WebStoreDashboardView').result
    this.page.close()
  }

  #publish = async () => {
    const isPublished = await this.#change.run(async () => {
      const settings = await this.#repository.editSettings({ isWebstorePublished: 1 })
      this.settings.value.value = settings ?? { ...this.settings.value.peek(), isWebstorePublished: 1 }
    })
    // After a failure, the store may still be published: perhaps only the reply got lost.
    if (!isPublished) await this.settings.load()
  }

  #addProduct = async () => {
    const isAdded = await openScreen('AddProductView', { source: 'web_store_onboard' }).result
    if (isAdded) await this.settings.load()
  }

  #openProducts = () => this.#visit(openScreen('StockView', { openOnCategoryTab: false, source: '' }))

  /** Reloads the settings when the opened page is left, since the owner may have completed a step there. */
  async #visit({ result }: { result: Promise<unknown> }) {
    await result
    await this.settings.load()
  }

  /** Opens the phone's share sheet. The step then counts as done, even if the owner has shared nothing. */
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
