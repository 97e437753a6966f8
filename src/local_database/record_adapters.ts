import { Category, SubCategory } from '../features/catalogue/data/category'
import { ChannelData, OptionValue, Product, Unit, Variation } from '../features/catalogue/data/product'
import { OfflineDataSet } from '../features/counter/cart/offline_data_set'
import { Sale, SaleCustomer, SaleDelivery, SaleDiscount, SalePromo } from '../features/counter/cart/sale'
import { SaleLine } from '../features/counter/cart/sale_line'
import { RecordAdapter } from './record_adapter'

const OptionValueAdapter = new RecordAdapter(5, OptionValue, [
  [0, 'optionId', 'integer'],
  [1, 'optionName', 'text'],
  [2, 'optionValueId', 'integer'],
  [3, 'optionValueName', 'text'],
])

const ChannelDataAdapter = new RecordAdapter(6, ChannelData, [
  [0, 'skuChannelId', 'integer'],
  [1, 'channelId', 'integer'],
  [2, 'purchasePrice', 'text'],
  [3, 'originalPrice', 'text'],
  [4, 'discountedPrice', 'text'],
  [5, 'discount', 'text'],
  [6, 'isDiscountPercentage', 'text'],
  [7, 'wholesalePrice', 'text'],
])

const VariationAdapter = new RecordAdapter(4, Variation, [
  [0, 'combination', [OptionValueAdapter]],
  [1, 'stock', 'text'],
  [2, 'channelData', [ChannelDataAdapter]],
  [3, 'skuId', 'integer'],
])

const unitFields = [
  [0, 'id', 'integer'],
  [1, 'nameBn', 'text'],
  [2, 'nameEn', 'text'],
] as const

/** A unit has one type id within a product, and another one in the list of all units. */
const UnitAdapter = new RecordAdapter(7, Unit, unitFields)
export const ListedUnitAdapter = new RecordAdapter(17, Unit, unitFields)

export const ProductAdapter = new RecordAdapter(3, Product, [
  [0, 'id', 'integer'],
  [1, 'subCategoryId', 'integer'],
  [2, 'name', 'text'],
  [3, 'vatPercentage', 'text'],
  [4, 'unit', UnitAdapter],
  [5, 'stock', 'text'],
  [6, 'appThumb', 'text'],
  [7, 'variations', [VariationAdapter]],
  [8, 'createdAt', 'text'],
  [9, 'categoryId', 'integer'],
  [10, 'isPublished', 'boolean'],
])

const SubCategoryAdapter = new RecordAdapter(9, SubCategory, [
  [0, 'id', 'integer'],
  [1, 'name', 'text'],
  [2, 'parentId', 'integer'],
  [3, 'thumb', 'text'],
  [4, 'isPublishedForZavik', 'integer'],
  [5, 'isDefault', 'integer'],
])

export const CategoryAdapter = new RecordAdapter(8, Category, [
  [0, 'id', 'integer'],
  [1, 'name', 'text'],
  [2, 'thumb', 'text'],
  [3, 'isDefault', 'integer'],
  [4, 'isPublishedForZavik', 'integer'],
  [5, 'subCategories', [SubCategoryAdapter]],
  [6, 'products', 'integer'],
])

export const SaleLineAdapter = new RecordAdapter(11, SaleLine, [
  [0, 'skuId', 'text'],
  [16, 'orderSkuId', 'text'],
  [1, 'productName', 'text'],
  [2, 'originalPrice', 'double'],
  [3, 'discountedPrice', 'double'],
  [4, 'wholeSalePrice', 'double'],
  [5, 'vatAmount', 'double'],
  [6, 'quantity', 'double'],
  [7, 'productImage', 'text'],
  [8, 'id', 'integer'],
  [9, 'maxQuantity', 'double'],
  [10, 'isFromQuickSell', 'boolean'],
  [11, 'vatPercentage', 'double'],
  [12, 'discountAmount', 'double'],
  [13, 'discountPercentage', 'integer'],
  [14, 'itemPriceWithQuantity', 'double'],
  [15, 'variationNameList', 'texts'],
  [17, 'isUpdatable', 'boolean'],
  [18, 'iconPath', 'text'],
])

const SaleCustomerAdapter = new RecordAdapter(12, SaleCustomer, [
  [0, 'id', 'text'],
  [1, 'name', 'text'],
  [2, 'image', 'text'],
  [3, 'phoneNumber', 'text'],
  [4, 'address', 'text'],
])

const SalePromoAdapter = new RecordAdapter(13, SalePromo, [
  [0, 'id', 'text'],
  [1, 'name', 'text'],
  [2, 'amount', 'double'],
])

const SaleDiscountAdapter = new RecordAdapter(14, SaleDiscount, [
  [0, 'discountAmount', 'double'],
  [1, 'isPercentage', 'integer'],
  [2, 'discountDetails', 'text'],
])

const SaleDeliveryAdapter = new RecordAdapter(15, SaleDelivery, [
  [0, 'isDeliveryEnable', 'boolean'],
  [1, 'deliveryAmount', 'double'],
])

export const SaleAdapter = new RecordAdapter(10, Sale, [
  [0, 'products', [SaleLineAdapter]],
  [1, 'customer', SaleCustomerAdapter],
  [2, 'promo', SalePromoAdapter],
  [3, 'discount', SaleDiscountAdapter],
  [4, 'deliveryCharge', SaleDeliveryAdapter],
  [5, 'paymentMethod', 'text'],
  [6, 'totalAmount', 'double'],
  [7, 'totalVat', 'double'],
  [8, 'isVatEnable', 'boolean'],
  [9, 'isWholeSaleEnable', 'boolean'],
  [10, 'dueAmount', 'double'],
  [13, 'paidAmount', 'double'],
  [11, 'orderId', 'text'],
  [12, 'totalAmountWithoutDiscount', 'double'],
  [20, 'totalAmountWithoutVat', 'double'],
  [14, 'isOrderUpdate', 'boolean'],
  [15, 'paymentStatus', 'text'],
  [16, 'totalItemDiscount', 'double'],
  [17, 'isExchange', 'boolean'],
  [18, 'exchangeSkuId', 'text'],
  [19, 'reservedAmount', 'double'],
  [21, 'isCustomerUpdate', 'boolean'],
  [22, 'initialQuantity', 'double'],
  [23, 'initialPriceWithoutVat', 'double'],
  [24, 'previousPaidAmount', 'double'],
])

export const OfflineDataSetAdapter = new RecordAdapter(16, OfflineDataSet, [[0, 'products', [SaleAdapter]]])
