import { useEffect, useRef } from 'preact/hooks'
import { realText } from '../../../../common/api/json_text'
import { sum } from '../../../../common/formats/decimals'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { TextField } from '../../../../common/ui/form/text_field'
import { Labels } from '../../../../common/ui/labels'
import { NoticeBox } from '../../../../common/ui/notices/notice_box'
import type { EnteredCombination } from '../../data/entered_product'
import { AddLink } from '../selling/add_link'
import { ProductDiscountView } from '../selling/discount_view'
import { PickRow } from '../selling/pick_row'
import { ProductStockView } from '../selling/product_stock_view'
import { SwitchCard } from '../selling/switch_card'
import { WeightUnitView } from '../selling/weight_unit_view'
import type { ProductFormState } from './product_form_state'
import './selling_sections.css'

/** Shows how the product is sold: with or without options, and whether in the online store too. */
export function SellingSections({ state }: { state: ProductFormState }) {
  const hasOptions = state.hasOptions.value
  return (
    <>
      <SwitchCard label="পণ্যের ভেরিয়েসন" isOn={hasOptions} onToggle={state.toggleOptions} />
      {hasOptions ? <Combinations state={state} /> : <PlainProduct state={state} />}
      <PublishSwitch state={state} />
    </>
  )
}

/** Shows the switch for the online store. It is red if the stock is missing and nothing else shows this. */
function PublishSwitch({ state }: { state: ProductFormState }) {
  const { form, isPublished, isMarked, togglePublish } = state
  const row = useRef<HTMLDivElement>(null)
  useEffect(() => form.add({ element: row.current!, validate: () => !isMarked('publishing') }), [form])
  return (
    <div ref={row} class="selling-sections-publish" tabIndex={-1}>
      <SwitchCard
        label="অনলাইন স্টোরে পাবলিশ"
        isOn={isPublished.value}
        onToggle={togglePublish}
        error={isMarked('publishing') ? 'স্টক যোগ করা বাকি আছে।' : undefined}
      />
    </div>
  )
}

function PlainProduct({ state }: { state: ProductFormState }) {
  const { isNew, stock, form } = state
  return (
    <>
      <TextField
        form={form}
        text={state.sellingPrice}
        label="বিক্রয় মূল্য *"
        hint="বিক্রয় মূল্য লিখুন"
        kind="amount"
        isMandatory
        errorText="বিক্রয় মূল্য ছাড়া অনলাইন স্টোরে পাবলিশ করা যাবে না।"
      />
      <ProductDiscountView state={state.discount} form={form} priceText={isNew ? realText : undefined} />
      <WeightUnitView state={state.weight} form={form} errorText="ওজন ছাড়া অনলাইন স্টোরে পাবলিশ করা যাবে না।" />
      <ProductStockView state={stock} form={form} isMissing={() => state.isMarked('stock')} />
      {isNew && !stock.isCounting.value && (
        <NoticeBox
          icon="assets/images/stock_warning.svg"
          message="স্টক না প্রদান করলে হিসাব খাতায় সঠিক হিসাব দেখা যাবে না।"
        />
      )}
    </>
  )
}

function Combinations({ state }: { state: ProductFormState }) {
  const { optionNames, enterOptions, add, change } = state.combinationList
  const combinations = state.combinationList.combinations.value
  if (combinations.length === 0) {
    return (
      <PickRow
        form={state.form}
        label="পণ্যের ভেরিয়েসন*"
        chosen={undefined}
        isNeeded
        isMissing={() => state.isMarked('combinations')}
        error="পণ্যের ভেরিয়েসন যোগ করা বাকি আছে।"
        onClick={enterOptions}
      />
    )
  }
  return (
    <>
      <PickRow label="পণ্যের ভেরিয়েসন*" chosen={optionNames.value[0] ?? ''} onClick={enterOptions} />
      <div class="selling-sections-combinations">
        {combinations.map((combination, index) => (
          <Combination key={index} combination={combination} onEdit={() => change(combination)} />
        ))}
        <AddLink label="নতুন ভেরিয়েশন কম্বিনেশন" icon="assets/images/add_circle_green.png" onClick={add} />
      </div>
    </>
  )
}

function Combination({ combination, onEdit }: { combination: EnteredCombination; onEdit: () => void }) {
  const { values = [], channelData, batches = [] } = combination
  const names = values.map(({ optionName, optionValueName }) => `${optionName} : ${optionValueName}`)
  const stock = sum(batches.map(({ amount }) => amount)).toNumber()
  return (
    <div class="selling-sections-combination">
      <div>
        {names.map((name, index) => (
          <p key={index}>{name}</p>
        ))}
        <p>{`বিক্রয়মূল্য :  ৳${realText(channelData?.[0]?.price ?? 0)}`}</p>
        <p>{`সর্বমোট স্টক : ${realText(stock)}`}</p>
      </div>
      <IconButton
        path="assets/images/edit_pen.svg"
        size={20}
        label={`${Labels.edit} ${names.join(', ')}`}
        onClick={onEdit}
      />
    </div>
  )
}
