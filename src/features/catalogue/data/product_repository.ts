import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { real, toJsonText } from '../../../common/api/json_text'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { PosClient } from '../../../common/api/pos_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { Constants } from '../../../common/formats/constants'
import { type ProductDetailsResponse, readProductDetailsResponse } from './product_detail'
import { type Logs, readLogs } from './product_log'
import type { StockData } from './stock_data'

/** What the back-end does with one product. What fails reaches the caller. */
export class ProductRepository {
  async getProductDetails(productId: string): Promise<ProductDetailsResponse> {
    return readProductDetailsResponse(new JsonFields(await PosClient.get(pos`products/${productId}`)))
  }

  async publishProduct(productId: string): Promise<void> {
    requireMessage(await PosClient.put(pos`products/${productId}/change-publish-status/publish`))
  }

  /** Adds one batch to one SKU. */
  async updateProductStock(productId: string, skuId: string, batch: StockData): Promise<void> {
    requireMessage(
      await withValidToken(() =>
        KeptTokenClient.post(pos`products/${productId}/add-stock`, batchOf(skuId, batch)),
      ),
    )
  }

  async deleteProduct(productId: string): Promise<void> {
    // What went wrong on the way doesn't help the owner; what the back-end says in a refusal does.
    acceptedWrite(await PosClient.delete(pos`products/${productId}`).catch(() => undefined))
  }

  async getProductLogApiRequest(productId: string): Promise<Logs[]> {
    const reply = new JsonFields(await PosClient.get(pos`products/${productId}/logs`))
    return reply.list('logs', readLogs) ?? []
  }
}

function requireMessage(answer: unknown) {
  if (acceptedWrite(answer).text('message') === undefined) throw new ApiFailure(Constants.genericError)
}

/** How the batch was paid travels as JSON text inside the JSON. */
function batchOf(skuId: string, batch: StockData) {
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
