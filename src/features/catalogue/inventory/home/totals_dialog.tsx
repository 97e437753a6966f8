import { pageStack } from '../../../../app/page_stack'
import { AssetImage } from '../../../../assets/asset_image'
import { exactAmountBn } from '../../../../common/formats/amounts'
import { Button } from '../../../../common/ui/buttons/button'
import { Labels } from '../../../../common/ui/labels'
import type { CachedRecords } from '../../../../local_database/local_database'
import type { Product } from '../../data/product'
import { amountOf } from '../product_browser/total_text'
import './totals_dialog.css'

type InventoryTotals = CachedRecords<Product>['preferences']

/** Opens a dialog that explains the totals of all products. */
export function openTotalsDialog(totals: InventoryTotals) {
  pageStack.openDialog(dialog => <TotalsDialog totals={totals} onClose={() => dialog.close()} />, {
    tapOutside: 'closes',
    class: 'totals-dialog',
    label: 'স্টক',
  })
}

function TotalsDialog({ totals, onClose }: { totals: InventoryTotals; onClose: () => void }) {
  return (
    <>
      <button type="button" class="totals-dialog-close" aria-label={Labels.close} onClick={onClose}>
        <AssetImage path="assets/icons/close.svg" />
      </button>
      <AssetImage path="assets/images/ic_info_polygon.svg" width={120} />
      <p>মোট পণ্য : {countText(totals.stock_totalItemsCount)} টি</p>
      <p>সর্বমোট স্টক : {countText(totals.stock_totalStock)} টি</p>
      <p>ক্রয়মূল্য আছে : {countText(totals.stock_itemsWithBuyingPrice)} টি পণ্যর</p>
      <p>ক্রয়মূল্য : ৳{exactAmountBn(amountOf(totals.stock_totalBuyingPrice))}</p>
      <Button text="বুঝতে পেরেছি" onClick={onClose} />
    </>
  )
}

/** Returns a whole number without decimals, and any other number with two. */
function countText(total: string | undefined): string {
  return exactAmountBn(amountOf(total)).replace('.০০', '')
}
