import { realText } from '../../../../common/api/json_text'
import { StringExtension } from '../../../../common/formats/all_extension'
import type { Batches, ChannelData, ProductDetail, Variations } from '../../data/product_detail'
import type { StockData } from '../../data/stock_data'
import type { VariationData, VariationDataChannelData } from '../../data/variation_data'
import { isCounted } from '../selling/stock_state'
import type { ProductFormState } from './product_form_state'

const { present, toDouble } = StringExtension

/** Puts a stored product into its form. What the product lacks stays as in an empty one. */
export function fillForm(form: ProductFormState, product: ProductDetail) {
  const { shelf, more, pictures } = form
  form.name.value = product.name ?? ''
  form.description.value = present(product.description) ?? ''
  form.isPublish.value = product.isPublished ?? false
  shelf.selectedUnit.value = product.unit
  shelf.selectedCategory.value = named(product.categoryId, product.categoryName)
  shelf.selectedSubCategory.value = named(product.subCategoryId, product.subCategoryName)
  if (product.vatPercentage > 0) {
    more.isVatEnable.value = true
    more.vat.value = realText(product.vatPercentage)
  }
  const warranty = present(product.warranty)
  if (warranty !== undefined && warranty !== '0') {
    more.isWarrantyEnable.value = true
    more.warranty.value = warranty
    more.chooseWarrantyUnit(product.warrantyUnit)
  }
  pictures.galleryList.value = (product.imageGallery ?? []).map(({ id, imageLink: link }) => ({ id, link }))

  const variations = product.variations ?? []
  if (variations[0]?.combination?.length) {
    form.isVariationEnable.value = true
    form.combinations.variationList.value = variations.map(variationOf)
  } else if (variations[0]) fillPlainProduct(form, variations[0])
}

function named(id: number | undefined, name: string | undefined) {
  return id === undefined ? undefined : { id, name }
}

function fillPlainProduct(form: ProductFormState, sku: Variations) {
  const [channel] = sku.channelData ?? []
  form.sellingPrice.value = present(channel?.originalPrice) ?? ''
  form.wholesalePrice.value = present(channel?.wholesalePrice) ?? ''
  const amount = toDouble(channel?.discount) ?? 0
  if (channel && amount > 0) {
    const { discount, isDiscountPercentage: isPercentage = 1 } = channel
    const displayText = isPercentage === 0 ? `৳${discount}` : `${discount}%`
    const details = present(channel.discountDescription)
    const endDate = present(channel.discountEndDate)
    const stored = { amount, isPercentage, details, endDate, displayText }
    form.discount.showStored(stored, present(channel.discountedPrice))
  }
  const batches = (sku.batches ?? []).map(batchOf)
  if (isCounted(batches)) {
    form.stock.stockList.value = batches
    form.stock.isStockEnable.value = true
  }
  form.weight.weight.value = present(sku.weight) || form.weight.weight.value
  form.weight.chooseUnit(present(sku.weightUnit))
}

function variationOf(sku: Variations): VariationData {
  const channels = (sku.channelData ?? []).map(channelOf)
  return {
    combination: sku.combination?.map(option => ({ ...option, optionValueDetails: [] })),
    channelData: channels,
    batches: (sku.batches ?? []).map(batchOf),
    stock: toDouble(sku.stock) ?? 0,
    cost: channels[0]?.price,
    weight: toDouble(sku.weight) ?? 0,
    weightUnit: present(sku.weightUnit) ?? 'kg',
    stockData: {
      id: 1,
      serial: 2,
      amount: sku.lastBatchStock,
      buyingPrice: toDouble(sku.purchasePrice),
      ...paymentOf(sku.accountingInfo),
    },
    removeRequested: false,
    isVariationChanged: false,
  }
}

function channelOf(channel: ChannelData): VariationDataChannelData {
  return {
    skuChannelId: channel.skuChannelId,
    channelId: channel.channelId,
    price: toDouble(channel.originalPrice),
    wholesalePrice: toDouble(channel.wholesalePrice),
    isPercentage: channel.isDiscountPercentage,
    discount: toDouble(channel.discount),
    discountEndDate: present(channel.discountEndDate),
    discountDetails: present(channel.discountDescription),
  }
}

function batchOf({ id, serialNo, stock, cost, accountingInfo }: Batches): StockData {
  return {
    id,
    serial: serialNo,
    amount: toDouble(stock),
    buyingPrice: toDouble(cost),
    ...paymentOf(accountingInfo),
  }
}

function paymentOf(info: Variations['accountingInfo']): StockData {
  const key = present(info?.fromAccount)
  return {
    supplierID: present(info?.supplierId),
    supplierName: present(info?.supplierName),
    selectedAccount: key === undefined ? undefined : { key },
    transactionType: present(info?.transactionType),
    amountCleared: info?.amountCleared,
  }
}
