import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { ScreenArguments } from '../../../../app/screens'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import type { FieldForm } from '../../../../common/ui/form/field_form'
import type { EnteredBatch } from '../../data/entered_batch'

interface StockRules {
  form: FieldForm
  /** Replaces the batches when the owner cancels the stock. */
  cancelled: readonly EnteredBatch[]
  /** Returns the values for the header of the stock form. */
  describe?: () => Pick<ScreenArguments<'AddStockView'>, 'thumbnail' | 'productName' | 'combinationNames'>
  /** Called when the stock is cancelled, and when the stock form is left without a first batch. */
  onStockRemoved?: () => void
  /** True if counting stays switched on when the stock form is left without a first batch. */
  staysOnWithoutBatch?: boolean
}

/** Tells the back-end that the stock is no longer counted: a single batch without an amount. */
export const uncountedStock: readonly EnteredBatch[] = [{ transactionType: 'paid' }]

/** Whether the stock of a product is counted, and its batches. */
export class StockState {
  readonly isCounting = signal(false)
  readonly batches = signal<readonly EnteredBatch[]>([])
  readonly hasStock = computed(() => isCounted(this.batches.value))

  constructor(private readonly rules: StockRules) {}

  toggle = async () => {
    this.isCounting.value = !this.isCounting.value
    if (this.isCounting.value || !this.hasStock.value) return
    if (await DialogHelper.ask(DialogEnum.stockCancelConfirm, { hideCancel: true })) {
      this.batches.value = this.rules.cancelled
      this.rules.form.touch()
      this.rules.onStockRemoved?.()
    } else this.isCounting.value = true
  }

  /** Opens the batch at this position. The position after the last batch adds a new one. */
  enterBatch = async (index: number) => {
    const stockData = this.batches.value[index]
    const given = { ...this.rules.describe?.(), stockData, index: stockData && index }
    const batch = await openScreen('AddStockView', given).result
    if (batch) this.#keep(index, batch)
    else if (this.batches.value.length === 0 && !this.rules.staysOnWithoutBatch) {
      this.isCounting.value = false
      this.rules.onStockRemoved?.()
    }
  }

  addBatch = () => this.enterBatch(this.batches.value.length)

  #keep(index: number, batch: EnteredBatch) {
    const list = [...this.batches.value]
    list[index] = { ...batch, serial: batch.serial ?? index + 1 }
    this.batches.value = list
    this.rules.form.touch()
    if ((list[0]?.amount ?? 0) > 0) this.isCounting.value = true
  }
}

export function isCounted(batches: readonly EnteredBatch[] | undefined): boolean {
  return batches?.[0]?.amount !== undefined
}
