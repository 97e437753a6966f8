import type { FieldForm } from '../../../../common/ui/form/field_form'
import { NoticeBox } from '../../../../common/ui/notices/notice_box'
import type { DiscountState } from './discount_state'
import { PickRow } from './pick_row'

interface ProductDiscountViewProps {
  state: DiscountState
  form: FieldForm
  /**
   * Formats the price after the discount, which is shown below the row. Without this function, it isn't
   * shown.
   */
  priceText?: (price: number) => string
}

export function ProductDiscountView({ state, form, priceText }: ProductDiscountViewProps) {
  const price = state.discountedPrice.value
  return (
    <>
      <PickRow form={form} label="ডিস্কাউন্ট" chosen={state.text.value} onClick={state.choose} />
      {priceText && price !== undefined && (
        <NoticeBox
          icon="assets/images/stock_warning_info.svg"
          message={`ডিস্কাউন্ট এর পরে বিক্রয়মূল্য  : ৳ ${priceText(price)}`}
          look="news"
        />
      )}
    </>
  )
}
