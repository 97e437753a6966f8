import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { JsonFields } from '../../../common/api/json_fields'
import { network } from '../../../common/api/network'
import { eventBus } from '../../../common/events/event_bus'
import { DeliveryResetEvent } from '../../../common/events/reload_events'
import { FBAddToCart } from '../../../common/host/analytics/fb_add_to_cart'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { shareText } from '../../../platform/share'
import { markDashboardOpened } from '../dashboard_opened'
import { StoreRepository } from '../data/store_repository'
import { openStore } from '../open_store'
import { storeMenu } from '../store_menu'
import { dashboardLinks } from './dashboard_links'
import { figuresOf, type Period, requestOf, type StoreFigures } from './store_figures'

/** The state of the online store's dashboard. */
export class StoreDashboardState {
  readonly figures: Loaded<StoreFigures>
  /** The chosen period. Changes back to that of the shown figures if the new ones can't be loaded. */
  readonly period = signal<Period>('day')
  /** True until the settings have been read. */
  readonly isPublished = signal(true)
  /** The address of the picture that advertises digital payments. */
  readonly paymentBanner = signal<string | undefined>(undefined)
  readonly isBalanceLow = computed(() => {
    const figures = this.figures.value.value
    return figures?.isBalanceLow === true && figures !== this.#balanceSeenIn.value
  })
  readonly menuEntries = storeMenu({ settings: () => this.openSettings() })
  readonly #balanceSeenIn = signal<StoreFigures | undefined>(undefined)
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange()
  readonly #choice = new OneChange({ isCancellable: true })
  readonly #stopListening = eventBus.on(DeliveryResetEvent, () => {
    void this.#readPaymentBanner()
    void this.figures.clearAndReload()
  })

  constructor(private readonly page: Handle) {
    void markDashboardOpened()
    // Without a network, the old figures are hidden and the page waits for a network.
    this.figures = new Loaded(page, this.#ask, { onOffline: this.#forget })
    this.figures.value.subscribe(this.#followFigures)
    // Another phone may have published the store. The copy on this phone doesn't show that.
    void this.#repository.renewSettings().then(this.#readPublished)
    void this.#readPaymentBanner()
  }

  dispose() {
    this.#stopListening()
  }

  choosePeriod = async (period: Period) => {
    this.period.value = period
    await this.#choice.run(this.figures.load)
    this.#followFigures()
  }

  /** Publishes the store. Reads the settings even after a failure, since only the reply may have got lost. */
  publish = async () => {
    await this.#change.run(() => this.#repository.editSettings({ isWebstorePublished: 1 }))
    await this.#readPublished()
  }

  /** Hides the warning until the next figures are loaded. */
  hideLowBalance = () => {
    this.#balanceSeenIn.value = this.figures.value.peek()
  }

  share = async () => {
    const link = await this.#repository.getWebLink()
    if (!link || !this.page.isOnTop) return
    void new FBAddToCart('storeShared', 1, 0).send()
    await shareText(link)
  }

  preview = () => openStore(this.page, this.#repository)

  startPayments = async () => {
    const journeys = await import('../../payments/payment_journey')
    await new journeys.PaymentJourney().start()
    await this.#readPaymentBanner()
  }

  /** Opens a page, and reloads the figures when it is left. Without a network, the old figures stay. */
  visit = async (link: keyof typeof dashboardLinks) => {
    await dashboardLinks[link]().result
    if (await network.check()) await this.figures.load()
  }

  openHomePage = () => void openScreen('ThemeSettingsView')

  openSettings = async () => {
    await openScreen('WebStoreSettingsView').result
    await this.#readPublished()
  }

  #ask = async (): Promise<StoreFigures> => {
    void this.#readPublished()
    const period = this.period.peek()
    return figuresOf(period, await this.#repository.getDashboard(requestOf(period)))
  }

  #forget = () => {
    this.figures.value.value = undefined
  }

  #readPublished = async () => {
    const settings = await this.#repository.getCachedSettings()
    this.isPublished.value = settings?.isWebstorePublished === 1
  }

  /** Asks the host for the payment banner. If the answer has none, the old one stays. */
  async #readPaymentBanner() {
    const status = await new PlatformConnection().getData('get_webstore_payment_setting_status')
    try {
      const { banner } = new JsonFields(JSON.parse(String(status))).json
      if (banner && typeof banner === 'string') this.paymentBanner.value = banner
    } catch (error) {
      console.error(error)
    }
  }

  #followFigures = () => {
    this.period.value = this.figures.value.peek()?.period ?? this.period.peek()
  }
}
