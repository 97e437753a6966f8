import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { counterChannel } from '../../../common/formats/sales_channels'

/** The back-end's current data of a SKU that is already part of a placed order. */
export type Sku = ReturnType<typeof readSku>

export async function getSku(skuId: string): Promise<Sku> {
  const reply = new JsonFields(await PosClient.get(pos`skus?skus=[${skuId}]&channel_id=${counterChannel}`))
  return reply.list('skus', readSku)?.[0] ?? throwNoData()
}

const readSku = (sku: JsonFields) => ({
  id: sku.int('id'),
  product_name: sku.text('product_name'),
  product_id: sku.int('product_id'),
  vat_percentage: sku.scalar('vat_percentage'),
  stock: sku.scalar('stock'),
  app_thumb: sku.text('app_thumb'),
  combination: sku.list('combination', readCombination),
  channel_data: sku.list('channel_data', readChannelData),
  /** 1 if the shop has deleted the SKU. */
  is_deleted: sku.int('is_deleted'),
})

const readCombination = (option: JsonFields) => ({
  option_value_name: option.text('option_value_name'),
})

const readChannelData = (channel: JsonFields) => ({
  original_price: channel.scalar('original_price'),
  discount: channel.scalar('discount'),
  is_discount_percentage: channel.scalar('is_discount_percentage'),
  wholesale_price: channel.scalar('wholesale_price'),
})
