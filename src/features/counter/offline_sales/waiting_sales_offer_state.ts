import { computed, signal } from '@preact/signals'
import { failureText } from '../../../common/api/api_failure'
import { NetworkChecker } from '../../../common/api/network_checker'
import { EventBusUtils } from '../../../common/events/event_bus_utils'
import { OrderListResetEvent } from '../../../common/events/reload_events'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { sendOfflineSales } from './send_offline_sales'
import { WaitingSales } from './waiting_sales'

/** The sales that wait, and the run that sends them. */
export class WaitingSalesOfferState {
  /** None until the run has been started. */
  readonly sent = signal<number | undefined>(undefined)
  readonly fraction = computed(() => Math.min(1, (this.sent.value ?? 0) / this.total))

  /** Waits for a network. Nothing when no sale waits for it as well. */
  static async find(): Promise<WaitingSalesOfferState | undefined> {
    if (!(await NetworkChecker.instance.check())) await NetworkChecker.instance.untilConnected()
    const count = await new WaitingSales().count()
    return count > 0 ? new WaitingSalesOfferState(count) : undefined
  }

  private constructor(readonly total: number) {}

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
      ToastUtils.instance.showWarning(failureText(error))
      return false
    } finally {
      EventBusUtils.getInstance().fire(new OrderListResetEvent())
    }
  }
}
