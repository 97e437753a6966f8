import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import './bill_rows.css'

/** Shows the bill of an order: a header, then its rows. */
export function Bill({ isDue, children }: { isDue: boolean; children: ComponentChildren }) {
  return (
    <section class="bill-rows">
      <h2>
        মূল্যের বিবরণ
        <span class={isDue ? 'bill-rows-state due' : 'bill-rows-state'}>{isDue ? 'বাকি' : 'পরিশোধিত'}</span>
      </h2>
      {children}
    </section>
  )
}

export function ItemDiscountNote({ children }: { children: string }) {
  return (
    <p class="bill-rows-note">
      <AssetImage path="assets/images/pos/pos_ic_info.png" width={18} />
      {children}
    </p>
  )
}

interface BillRowProps {
  label: string
  value: string
  /** A text in a box after the label. */
  tag?: string
  look?: 'paid' | 'due' | 'total'
  /** Makes the row a button, with an arrow at its end. */
  onClick?: () => void
}

export function BillRow({ label, value, tag, look, onClick }: BillRowProps) {
  const content = (
    <>
      <span>
        {label}
        {tag && <span class="bill-rows-tag">{tag}</span>}
      </span>
      <span>{value}</span>
    </>
  )
  const row = `bill-rows-row ${look ?? ''}`
  if (!onClick) return <p class={row}>{content}</p>
  return (
    <button type="button" class={row} onClick={onClick}>
      {content}
      <AssetImage path="assets/images/ic_arrow_grey.svg" />
    </button>
  )
}
