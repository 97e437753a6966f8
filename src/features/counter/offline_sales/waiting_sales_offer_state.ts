import { computed, signal } from '@preact/signals'
import { failureText, isUnanswered } from '../../../common/api/api_failure'
import { isLineSilent } from '../../../common/api/line'
import { network } from '../../../common/api/network'
import { eventBus } from '../../../common/events/event_bus'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { toasts } from '../../../common/ui/toasts/toasts'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import { sendOfflineSales } from './send_offline_sales'
import { WaitingSales } from './waiting_sales'

/** The sales that wait, and the run that sends them. */
export class WaitingSalesOfferState {
  /** None until the run has been started. */
  readonly sent = signal<number | undefined>(undefined)
  readonly fraction = computed(() => Math.min(1, (this.sent.value ?? 0) / this.total))

  /**
   * Waits for a network. Nothing when no sale waits for it as well, or when nobody answers there. With a key, a sale must have
   * come to those that waited up to that one.
   */
  static async find(lastOffered = 0): Promise<WaitingSalesOfferState | undefined> {
    if (!(await network.check())) await network.untilConnected()
    const queue = new WaitingSales()
    const newest = await queue.newest()
    if (!newest || newest.key <= lastOffered) return undefined
    if (!(await isAnswered())) {
      isLineSilent.value = true
      return undefined
    }
    const count = await queue.countLeft()
    return count > 0 ? new WaitingSalesOfferState(count, newest.key) : undefined
  }

  private constructor(
    readonly total: number,
    readonly newestKey: number,
  ) {}

  /** False when sales are left; the owner has been told why. */
  send = async (): Promise<boolean> => {
    this.sent.value = 0
    try {
      await sendOfflineSales(count => {
        this.sent.value = count
      })
      // Another run may have sent some of them.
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

/** By a question that does no harm: the phone may be connected to a line that is dead. */
function isAnswered(): Promise<boolean> {
  return new SellSettingsRepository().getSettings().then(
    () => true,
    error => !isUnanswered(error),
  )
}
