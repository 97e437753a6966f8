import { computed, signal } from '@preact/signals'
import { NetworkChecker } from '../../../../common/api/network_checker'
import { OfflineOrderPresenter, type OfflineVI } from './offline_order_presenter'

/** Offers to send the sales that wait, and follows the run. */
export class OfflineOrderSynchState implements OfflineVI {
  /** None until the run has been started. */
  readonly sent = signal<number | undefined>(undefined)
  /** How many sales the dialog was opened with. */
  total = 0
  readonly fraction = computed(() => Math.min(1, (this.sent.value ?? 0) / this.total))
  readonly #presenter = new OfflineOrderPresenter(this)

  constructor(private readonly openDialog: () => void) {}

  start() {
    return this.#presenter.offlineDatabaseInitialization()
  }

  async showOfflineDialog(count: number) {
    this.total = count
    if (await NetworkChecker.instance.check()) this.openDialog()
  }

  sync = () => {
    this.sent.value = 0
    this.#presenter.placePosOrder()
  }

  updateDialogValue(count: number) {
    this.sent.value = count
  }

  onAllSent() {
    this.sent.value = this.total
  }
}
