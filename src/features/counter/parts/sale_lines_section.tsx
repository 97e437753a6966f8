import Big from 'big.js'
import { AssetImage } from '../../../assets/asset_image'
import { shortAmountBn, taka } from '../../../common/formats/amounts'
import { NetworkImage } from '../../../common/ui/images/network_image'
import type { Sale } from '../cart/sale'
import { type SaleLine, variationText } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'
import './sale_lines_section.css'

interface SaleLinesProps {
  sale: Sale
  onItemTap: (line: SaleLine) => void
}

/** Shows the lines of a sale. The page scrolls, not the list. */
export function SaleLinesSection({ sale, onItemTap }: SaleLinesProps) {
  return (
    <section class="sale-lines">
      <h2>পণ্য তালিকা</h2>
      {sale.products?.map((line, index) => (
        <button key={index} type="button" class="sale-lines-row" onClick={() => onItemTap(line)}>
          <Picture line={line} />
          <span class="sale-lines-text">
            <span class="sale-lines-title">
              <span class="sale-lines-name">{line.productName}</span>
              <span class="sale-lines-quantity">{` x ${shortAmountBn(line.quantity ?? 0)}`}</span>
            </span>
            {line.variationNameList && line.variationNameList.length > 0 && (
              <span class="sale-lines-variation">{variationText(line.variationNameList)}</span>
            )}
          </span>
          <span class="sale-lines-price">
            {taka(amountOf(line, sale))}
            <AssetImage path="assets/images/ic_arrow_grey.svg" />
          </span>
        </button>
      ))}
    </section>
  )
}

function Picture({ line }: { line: SaleLine }) {
  if (line.isFromQuickSell && line.iconPath)
    return <AssetImage class="sale-lines-icon" path={line.iconPath} width={52} />
  return <NetworkImage url={line.productImage} width={52} height={52} isRound />
}

/** Returns the price of all units, without VAT. */
function amountOf(line: SaleLine, { isWholeSaleEnable }: Sale): number {
  const unitPrice = unitPriceOf(line, isWholeSaleEnable) ?? 0
  return new Big(unitPrice).times(line.quantity ?? 0).toNumber()
}
