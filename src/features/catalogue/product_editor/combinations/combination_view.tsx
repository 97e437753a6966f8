import { useEffect } from 'preact/hooks'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { exactAmount } from '../../../../common/formats/amounts'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { TextField } from '../../../../common/ui/form/text_field'
import { Labels } from '../../../../common/ui/labels'
import { ProductDiscountView } from '../selling/discount_view'
import { ProductStockView } from '../selling/product_stock_view'
import { WeightUnitView } from '../selling/weight_unit_view'
import { CombinationState } from './combination_state'
import { SuggestionField } from './suggestion_field'
import './combination_view.css'

export function CombinationView(given: ScreenArguments<'VariantView'>) {
  const state = usePageState('VariantView', page => new CombinationState(page, given))
  useEffect(state.start, [state])
  return (
    <Page
      title="কম্বিনেশন যোগ করুন"
      footer={<PageButton label="এগিয়ে যান" enabled={state.looksComplete.value} onClick={state.save} />}
    >
      <div class="combination">
        <div class="combination-head">
          <h2>ভেরিয়েশন কম্বিনেশন</h2>
          {state.canDelete && (
            <IconButton path="assets/images/delete_red.svg" label={Labels.erase} onClick={state.delete} />
          )}
        </div>
        <OptionValueFields state={state} />
        <TextField
          form={state.form}
          text={state.sellingPrice}
          label="বিক্রয় মূল্য *"
          hint="বিক্রয় মূল্য লিখুন"
          kind="amount"
        />
        <ProductDiscountView state={state.discount} form={state.form} priceText={exactAmount} />
        <WeightUnitView state={state.weight} form={state.form} />
        <ProductStockView state={state.stock} form={state.form} />
        <TextField
          form={state.form}
          text={state.wholesalePrice}
          label="পাইকারি মূল্য"
          hint="পাইকারি মূল্য দিন"
          kind="amount"
        />
      </div>
    </Page>
  )
}

function OptionValueFields({ state: { form, values } }: { state: CombinationState }) {
  const texts = values.texts.value
  return values.optionNames.map((name, index) => (
    <SuggestionField
      key={index}
      form={form}
      text={texts[index]!}
      label={name}
      hint={`${name} এর নাম লিখুন`}
      suggestions={values.offered(index)}
      onType={text => values.type(index, text)}
      onPick={value => values.pick(index, value)}
    />
  ))
}
