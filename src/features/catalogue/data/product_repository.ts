import { pos } from '../../../common/api/addresses'
import { ApiFailure, hasNoReply, throwMissing, throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { real, toJsonText } from '../../../common/api/json_text'
import { knownFailures } from '../../../common/api/known_failures'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import type { EnteredBatch } from './entered_batch'
import type { EnteredProduct } from './entered_product'
import { type ProductDetail, readProductDetail } from './product_detail'
import { productFormData } from './product_form_data'
import { type ProductChange, readProductChange } from './product_log'

/** Requests that concern a single product. All of them throw if they fail. */
export class ProductRepository {
  async getProductDetails(productId: string): Promise<ProductDetail> {
    const reply = new JsonFields(await PosClient.get(pos`products/${productId}`))
    return reply.object('product', readProductDetail) ?? throwNoData()
  }

  /** Adds a product. It counts as added if the reply has a `product`, whatever its fields contain. */
  async addProduct(product: EnteredProduct): Promise<void> {
    const reply = requireAccepted(await PosClient.post(pos`products`, undefined, productFormData(product)))
    if (!reply.has('product')) throwMissing()
  }

  async changeProduct(product: EnteredProduct, productId: number): Promise<void> {
    requireMessage(await PosClient.put(pos`products/${productId}`, productFormData(product)))
  }

  async publishProduct(productId: string): Promise<void> {
    requireMessage(await PosClient.put(pos`products/${productId}/change-publish-status/publish`))
  }

  /** Adds a batch of stock to one SKU. */
  async addStock(productId: string, skuId: string, batch: EnteredBatch): Promise<void> {
    requireMessage(
      await withValidToken(() =>
        StoredTokenClient.post(pos`products/${productId}/add-stock`, batchOf(skuId, batch)),
      ),
    )
  }

  async deleteProduct(productId: string): Promise<void> {
    // A failed request shows the general message. Only a refusal in the reply's `code` shows its own text.
    const reply = await PosClient.delete(pos`products/${productId}`).catch(cause => {
      if (hasNoReply(cause)) throw cause
      throw new ApiFailure(knownFailures.generic, { cause })
    })
    requireAccepted(reply)
  }

  async getProductLog(productId: string): Promise<ProductChange[]> {
    const reply = new JsonFields(await PosClient.get(pos`products/${productId}/logs`))
    return reply.list('logs', readProductChange) ?? []
  }
}

function requireMessage(answer: unknown) {
  if (requireAccepted(answer).text('message') === undefined) throwMissing()
}

/** Builds the body that adds a batch. How the batch was paid is sent as JSON text inside the JSON. */
function batchOf(skuId: string, batch: EnteredBatch) {
  const { amount = 0, buyingPrice = 0, selectedAccount, supplierID, transactionType, amountCleared } = batch
  const accounting = {
    ...(selectedAccount?.key !== undefined && { from_account: selectedAccount.key }),
    supplier_id: supplierID,
    transaction_type: transactionType,
    ...(amountCleared !== undefined && { amount_cleared: real(amountCleared) }),
  }
  return {
    sku_id: skuId,
    stock: real(amount),
    cost: real(buyingPrice),
    accounting_info: toJsonText(accounting),
  }
}
