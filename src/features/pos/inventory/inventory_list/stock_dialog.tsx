import { pageStack } from '../../../../app/page_stack'
import { AssetImage } from '../../../../assets/asset_image'
import { StringExtension } from '../../../../common/utils/all_extension'
import { CustomButton } from '../../../../common/utils/buttons/custom_button'
import { NumberFormatterUtil } from '../../../../common/utils/number_formatter_util'
import type { InventoryTotals } from './inventory_list_state'
import './stock_dialog.css'

/** What all products come to, in words. */
export function openStockDialog(totals: InventoryTotals) {
  pageStack.openDialog(dialog => <StockDialog totals={totals} onClose={() => dialog.close()} />, {
    tapOutside: 'closes',
    class: 'stock-dialog',
    label: 'Stock',
  })
}

function StockDialog({ totals, onClose }: { totals: InventoryTotals; onClose: () => void }) {
  return (
    <>
      <button type="button" class="stock-dialog-close" aria-label="Close" onClick={onClose}>
        <AssetImage path="assets/icons/close.svg" />
      </button>
      <AssetImage path="assets/images/ic_info_polygon.svg" width={120} />
      <p>মোট পণ্য : {countText(totals.totalItemsCount)} টি</p>
      <p>সর্বমোট স্টক : {countText(totals.totalStock)} টি</p>
      <p>ক্রয়মূল্য আছে : {countText(totals.itemsWithBuyingPrice)} টি পণ্যর</p>
      <p>ক্রয়মূল্য : ৳{bengaliText(takaText(totals.totalBuyingPrice))}</p>
      <CustomButton text="বুঝতে পেরেছি" onClick={onClose} />
    </>
  )
}

/** A total as a number; 0 for one that never came. */
export function amountOf(total: string): number {
  return StringExtension.toDouble(total) ?? 0
}

const takaText = (total: string) => NumberFormatterUtil.currencyConverter(amountOf(total))
const bengaliText = (text: string) => NumberFormatterUtil.convertStringNumberIntoBangali2(text)

/** Whole counts without decimals, others with two. */
function countText(total: string): string {
  return bengaliText(takaText(total).replaceAll('.00', ''))
}
