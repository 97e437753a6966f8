import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { taka } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { RadioChoice } from '../../../common/ui/form/radio_choice'
import { TextField } from '../../../common/ui/form/text_field'
import { AddDiscountState, discountTypes } from './add_discount_state'
import './add_discount_view.css'

export function AddDiscountView(given: ScreenArguments<'AddDiscountView'>) {
  const state = usePageState('AddDiscountView', page => new AddDiscountState(page, given))
  const { label, sign } = discountTypes[state.type.value]!
  return (
    <Page title="ডিস্কাউন্ট" footer={<Buttons state={state} />}>
      <div class="add-discount">
        <p class="add-discount-price">{`বিক্রয় মূল্য ${taka(given.sellingPrice)}`}</p>
        <div class="add-discount-fields">
          <RadioChoice
            label="ডিসকাউন্টের ধরণ নির্বাচন করুন"
            name="discount-type"
            choices={discountTypes.map(({ label, sign }, type) => [type, `${sign} ${label}`])}
            chosen={state.type}
          />
          <TextField
            look="box"
            label={`${label} ডিসকাউন্টের পরিমাণ (${sign})`}
            hint={`${label} ডিসকাউন্টের পরিমাণ লিখুন`}
            text={state.amount}
            kind="amount"
          />
          <TextField
            look="box"
            label={`${label} ডিসকাউন্টের বিবরণ`}
            hint={`${label} ডিসকাউন্টের বিবরণ লিখুন`}
            text={state.description}
          />
        </div>
        {!given.isOrderDiscount && (
          <button type="button" class="add-discount-end" onClick={state.pickEndDate}>
            <span>ডিসকাউন্টের মেয়াদ</span>
            {state.endDate.value || 'তারিখ সিলেক্ট করুন'}
            <AssetImage path="assets/images/discount_validity.png" />
          </button>
        )}
      </div>
    </Page>
  )
}

function Buttons({ state }: { state: AddDiscountState }) {
  return (
    <ButtonBar>
      {state.canCancel && <Button text="বাতিল করুন" isRed onClick={state.leave} />}
      <Button text="প্রয়োগ করুন" isIdle={!state.looksValid.value} onClick={state.apply} />
    </ButtonBar>
  )
}
