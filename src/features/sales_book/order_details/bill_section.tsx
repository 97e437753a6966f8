import { readNumber, taka } from '../../../common/formats/amounts'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { Bill, BillRow, ItemDiscountNote } from '../../counter/parts/bill_rows'

export function BillSection({ order: { price, promo_code, payment_status } }: { order: OrderDetail }) {
  const isDue = payment_status === 'due'
  const itemDiscount = readNumber(price?.product_discount) ?? 0
  return (
    <Bill isDue={isDue}>
      {itemDiscount > 0 && (
        <ItemDiscountNote>{`মোট পণ্যের ডিসকাউন্ট${formatTaka(price?.product_discount)} টাকা`}</ItemDiscountNote>
      )}
      <BillRow label="মোট পণ্যের মূল্য" value={formatTaka(price?.discounted_price_without_vat)} />
      {promo_code !== undefined && (
        <BillRow label="প্রোমো" tag={promo_code} value={`-${formatTaka(price?.promo_discount)}`} />
      )}
      <BillRow label="অর্ডার ডিস্কাউন্ট" value={`-${formatTaka(price?.order_discount)}`} />
      {readNumber(price?.vat) !== 0 && <BillRow label="ভ্যাট" value={formatTaka(price?.vat)} />}
      <BillRow label="ডেলিভারি চার্জ" value={`+${formatTaka(price?.delivery_charge)}`} />
      <BillRow label="মোট প্রদেয়" value={formatTaka(price?.discounted_price)} look="total" />
      <BillRow label="পরিশোধ" value={formatTaka(price?.paid)} look="paid" />
      {isDue && <BillRow label="বাকি" value={formatTaka(price?.due)} look="due" />}
    </Bill>
  )
}

/** Formats an amount from the back-end. Returns ৳0.00 for a text that is not a number. */
const formatTaka = (amount: string | undefined) => taka(readNumber(amount))
