import { realText } from '../../../../common/api/json_text'
import { readNumber } from '../../../../common/formats/amounts'
import type { EnteredBatch } from '../../data/entered_batch'
import type { EnteredCombination, EnteredPrices } from '../../data/entered_product'
import type { Batch, ProductDetail, Sku, SkuPrices } from '../../data/product_detail'
import { isCounted } from '../selling/stock_state'
import type { ProductFormState } from './product_form_state'

/** Puts a stored product into its form. Fields that the product lacks remain as in an empty form. */
export function fillForm(form: ProductFormState, product: ProductDetail) {
  const { categoryAndUnit, more, pictures } = form
  form.name.value = product.name ?? ''
  form.description.value = product.description ?? ''
  form.isPublished.value = product.isPublished ?? false
  categoryAndUnit.selectedUnit.value = product.unit
  categoryAndUnit.selectedCategory.value = named(product.categoryId, product.categoryName)
  categoryAndUnit.selectedSubCategory.value = named(product.subCategoryId, product.subCategoryName)
  if (product.vatPercentage > 0) {
    more.hasVat.value = true
    more.vat.value = realText(product.vatPercentage)
  }
  const { warranty } = product
  if (warranty !== undefined && warranty !== '0') {
    more.hasWarranty.value = true
    more.warranty.value = warranty
    more.chooseWarrantyUnit(product.warrantyUnit)
  }
  pictures.thumbUrl.value = product.appThumb
  pictures.gallery.value = (product.imageGallery ?? []).map(({ id, imageLink: link }) => ({ id, link }))

  const skus = product.variations ?? []
  if (skus[0]?.combination?.length) {
    form.hasOptions.value = true
    form.combinationList.combinations.value = skus.map(combinationOf)
  } else if (skus[0]) fillPlainProduct(form, skus[0])
}

function named(id: number | undefined, name: string | undefined) {
  return id === undefined ? undefined : { id, name }
}

function fillPlainProduct(form: ProductFormState, sku: Sku) {
  const [channel] = sku.channelData ?? []
  form.sellingPrice.value = channel?.originalPrice ?? ''
  form.wholesalePrice.value = channel?.wholesalePrice ?? ''
  const amount = readNumber(channel?.discount) ?? 0
  if (channel && amount > 0) {
    const { discount, isDiscountPercentage: isPercentage = 1 } = channel
    const { discountDescription: details, discountEndDate: endDate } = channel
    const displayText = isPercentage === 0 ? `৳${discount}` : `${discount}%`
    const stored = { amount, isPercentage, details, endDate, displayText }
    form.discount.showStored(stored, channel.discountedPrice)
  }
  const batches = (sku.batches ?? []).map(batchOf)
  if (isCounted(batches)) {
    form.stock.batches.value = batches
    form.stock.isCounting.value = true
  }
  form.weight.weight.value = sku.weight || form.weight.weight.value
  form.weight.chooseUnit(sku.weightUnit)
}

function combinationOf(sku: Sku): EnteredCombination {
  return {
    values: sku.combination,
    storedValues: sku.combination,
    channelData: (sku.channelData ?? []).map(pricesOf),
    batches: (sku.batches ?? []).map(batchOf),
    stock: readNumber(sku.stock) ?? 0,
    weight: readNumber(sku.weight) ?? 0,
    weightUnit: sku.weightUnit ?? 'kg',
    lastBatch: { amount: sku.lastBatchStock, buyingPrice: readNumber(sku.purchasePrice) },
  }
}

function pricesOf(channel: SkuPrices): EnteredPrices {
  return {
    skuChannelId: channel.skuChannelId,
    price: readNumber(channel.originalPrice),
    wholesalePrice: readNumber(channel.wholesalePrice),
    isPercentage: channel.isDiscountPercentage,
    discount: readNumber(channel.discount),
    discountEndDate: channel.discountEndDate,
    discountDetails: channel.discountDescription,
  }
}

function batchOf({ id, serialNo, stock, cost, accountingInfo }: Batch): EnteredBatch {
  const key = accountingInfo.fromAccount
  return {
    id,
    serial: serialNo,
    amount: readNumber(stock),
    buyingPrice: readNumber(cost),
    supplierID: accountingInfo.supplierId,
    supplierName: accountingInfo.supplierName,
    selectedAccount: key === undefined ? undefined : { key },
    transactionType: accountingInfo.transactionType,
    amountCleared: accountingInfo.amountCleared,
  }
}
