import { realText } from '../../../../common/api/json_text'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import type { FieldForm } from '../../../../common/ui/form/field_form'
import { Labels } from '../../../../common/ui/labels'
import type { EnteredBatch } from '../../data/entered_batch'
import { AddLink } from './add_link'
import { PickRow } from './pick_row'
import './product_stock_view.css'
import type { StockState } from './stock_state'
import { SwitchCard } from './switch_card'

interface ProductStockViewProps {
  state: StockState
  form: FieldForm
  /** Returns true if a missing batch should be marked. */
  isMissing?: () => boolean
}

/** Shows the switch for counting the stock, and the batches below it. */
export function ProductStockView({ state, form, isMissing }: ProductStockViewProps) {
  const isOn = state.isCounting.value
  return (
    <>
      <SwitchCard label="স্টক ম্যানেজমেন্ট" isOn={isOn} onToggle={state.toggle} />
      {isOn && state.hasStock.value && <BatchList state={state} />}
      {isOn && !state.hasStock.value && (
        <PickRow
          form={form}
          label="স্টক *"
          chosen={undefined}
          isNeeded
          isMissing={isMissing}
          error="স্টক যোগ করা বাকি আছে।"
          onClick={() => state.enterBatch(0)}
        />
      )}
    </>
  )
}

function BatchList({ state }: { state: StockState }) {
  const batches = state.batches.value
  return (
    <div class="product-stock">
      <h2>স্টক ম্যানেজমেন্ট</h2>
      {batches.map((batch, index) => (
        <div key={index} class="product-stock-batch">
          <BatchText batch={batch} hasSerial={batches.length > 1} />
          <IconButton
            path="assets/images/edit_pen.svg"
            label={`${Labels.edit} ${index + 1}`}
            onClick={() => state.enterBatch(index)}
          />
        </div>
      ))}
      <AddLink label="স্টক যোগ করুন" onClick={state.addBatch} />
    </div>
  )
}

function BatchText({ batch, hasSerial }: { batch: EnteredBatch; hasSerial: boolean }) {
  const { serial, amount = 0, buyingPrice = 0 } = batch
  return (
    <div>
      {hasSerial && <p class="product-stock-serial">ব্যাচ #{serial}</p>}
      <p>{`স্টক : ${realText(amount)}`}</p>
      <p>{`ক্রয়মূল্য : ৳${realText(buyingPrice)}`}</p>
    </div>
  )
}
