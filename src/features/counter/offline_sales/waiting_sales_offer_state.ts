import { computed, signal } from '@preact/signals'
import { failureText, hasNoReply } from '../../../common/api/api_failure'
import { isBackEndSilent } from '../../../common/api/back_end_silence'
import { network } from '../../../common/api/network'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { toasts } from '../../../common/ui/toasts/toasts'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import { sendOfflineSales } from './send_offline_sales'
import { WaitingSales } from './waiting_sales'

/** The state of the dialog that offers to send the waiting sales, and shows the progress of sending them. */
export class WaitingSalesOfferState {
  /** The number of sales sent so far. Undefined until the owner accepts the offer. */
  readonly sent = signal<number | undefined>(undefined)
  /** True when only sales are left whose earlier order may still arrive. That can take two minutes. */
  readonly canLeave = signal(false)
  readonly fraction = computed(() => Math.min(1, (this.sent.value ?? 0) / this.total))

  /**
   * Waits for a network, then returns an offer. Returns undefined if no sale is waiting, if none was added
   * after the one with the key `lastOffered`, or if the back-end doesn't reply.
   */
  static async find(lastOffered = 0): Promise<WaitingSalesOfferState | undefined> {
    if (!(await network.check())) await network.untilConnected()
    const queue = new WaitingSales()
    const newest = await queue.newest()
    if (!newest || newest.key <= lastOffered) return undefined
    if (!(await isAnswered())) {
      isBackEndSilent.value = true
      return undefined
    }
    const count = await queue.countAfterReplies()
    return count > 0 ? new WaitingSalesOfferState(count, newest.key) : undefined
  }

  private constructor(
    readonly total: number,
    readonly newestKey: number,
  ) {}

  /** Sends the sales. If some are left, tells the owner why and returns false. */
  send = async (): Promise<boolean> => {
    this.sent.value = 0
    try {
      await sendOfflineSales(
        count => {
          this.sent.value = count
        },
        () => {
          this.canLeave.value = true
        },
      )
      // Another run may have sent some of the sales.
      this.sent.value = this.total
      return true
    } catch (error) {
      toasts.showWarning(failureText(error))
      return false
    } finally {
      eventBus.fire(new OrderListResetEvent())
    }
  }
}

/** Sends a harmless request to check whether the back-end replies. A connection alone is no proof. */
function isAnswered(): Promise<boolean> {
  return new SellSettingsRepository().getSettings().then(
    () => true,
    error => !hasNoReply(error),
  )
}
