import { StringExtension } from '../../../common/formats/all_extension'
import { NumberFormatterUtil } from '../../../common/formats/number_formatter_util'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { Bill, BillRow, ItemDiscountNote } from '../../counter/parts/bill_rows'

const { toDouble } = StringExtension

export function BillView({ order: { price, promo_code, payment_status } }: { order: OrderDetail }) {
  const isDue = payment_status === 'due'
  const itemDiscount = toDouble(price?.product_discount) ?? 0
  return (
    <Bill isDue={isDue}>
      {itemDiscount > 0 && (
        <ItemDiscountNote>{`মোট পণ্যের ডিসকাউন্ট${taka(price?.product_discount)} টাকা`}</ItemDiscountNote>
      )}
      <BillRow label="মোট পণ্যের মূল্য" value={taka(price?.discounted_price_without_vat)} />
      {promo_code !== undefined && (
        <BillRow label="প্রোমো" tag={promo_code} value={`-${taka(price?.promo_discount)}`} />
      )}
      <BillRow label="অর্ডার ডিস্কাউন্ট" value={`-${taka(price?.order_discount)}`} />
      {toDouble(price?.vat) !== 0 && <BillRow label="ভ্যাট" value={taka(price?.vat)} />}
      <BillRow label="ডেলিভারি চার্জ" value={`+${taka(price?.delivery_charge)}`} />
      <BillRow label="মোট প্রদেয়" value={taka(price?.discounted_price)} look="total" />
      <BillRow label="পরিশোধ" value={taka(price?.paid)} look="paid" />
      {isDue && <BillRow label="বাকি" value={taka(price?.due)} look="due" />}
    </Bill>
  )
}

/** What is no number reads ৳0.00. */
const taka = (amount: string | undefined) => NumberFormatterUtil.currencyConverter(toDouble(amount))
