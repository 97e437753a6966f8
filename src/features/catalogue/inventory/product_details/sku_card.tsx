import { AssetImage } from '../../../../assets/asset_image'
import { realText } from '../../../../common/api/json_text'
import type { Batch, ProductDetail, Sku } from '../../data/product_detail'
import { CombinationNames, capitalised } from '../product_browser/combination_names'
import { countText, discountText, moneyText } from './amount_texts'
import './sku_card.css'

interface SkuCardProps {
  sku: Sku
  product: ProductDetail
  onAddStock: () => void
}

/** Shows one combination of a product's options with its prices, stock and batches. */
export function SkuCard({ sku, product, onAddStock }: SkuCardProps) {
  const { combination = [], batches = [], stock, purchasePrice, channelData } = sku
  const price = channelData?.[0]
  const unit = product.unit?.nameBn
  return (
    <section class="sku-card">
      {combination.length > 0 && (
        <CombinationNames
          names={combination.map(({ optionValueName = '' }) => capitalised(optionValueName))}
        />
      )}
      <dl class="sku-card-values">
        <Value label="বিক্রয়মূল্য" value={price && moneyText(price.originalPrice)} />
        <Value label="পাইকারি মূল্য" value={price && moneyText(price.wholesalePrice)} />
        <Value
          label="ডিস্কাউন্ট"
          value={price && discountText(price.discount, price.isDiscountPercentage === 1)}
        />
      </dl>
      <dl class="sku-card-values">
        <Value label="ভ্যাট" value={`${realText(product.vatPercentage)} %`} />
        <Value label="সর্বমোট স্টক" value={countText(stock, unit)} />
        {batches.length === 1 && <Value label="ক্রয়মূল্য (একক)" value={moneyText(purchasePrice)} />}
      </dl>
      {batches.length > 1 && <BatchBox batches={batches} unit={unit} />}
      <button type="button" class="sku-card-add-stock" onClick={onAddStock}>
        <AssetImage path="assets/images/add_circle_green.png" width={20} />
        স্টক যোগ করুন
      </button>
    </section>
  )
}

function BatchBox({ batches, unit }: { batches: Batch[]; unit: string | undefined }) {
  return (
    <div class="sku-card-batches">
      {batches.map(({ id, serialNo, stock, cost }) => (
        <dl key={id} class="sku-card-values">
          <Value label="ব্যাচ" value={`# ${serialNo ?? ''}`} />
          <Value label="স্টক" value={countText(stock, unit)} />
          <Value label="ক্রয়মূল্য (একক)" value={moneyText(cost)} />
        </dl>
      ))}
    </div>
  )
}

function Value({ label, value }: { label: string; value: string | undefined }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{value}</dd>
    </div>
  )
}
