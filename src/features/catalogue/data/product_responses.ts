import { isJsonObject, type JsonFields } from '../../../common/api/json_fields'
import { StringExtension } from '../../../common/formats/all_extension'

export type ProductCreateResponse = ReturnType<typeof readProductCreateResponse>
export type Product = ReturnType<typeof readProduct>

/** The answer to changing a product. */
export interface ProductUpdateResponse {
  message: string
}

/** The product exists once this answer has come, so nothing in it may make the answer unreadable. */
export const readProductCreateResponse = ({ json }: JsonFields) => ({
  message: textOf(json.message),
  product: json.product == null ? undefined : readProduct(json.product),
})

/** The product as it was created. Amounts and ids other than its own are texts. */
function readProduct(json: unknown) {
  const product = isJsonObject(json) ? json : {}
  return {
    partnerId: textOf(product.partner_id),
    categoryId: textOf(product.category_id),
    name: textOf(product.name),
    description: textOf(product.description),
    warranty: textOf(product.warranty),
    warrantyUnit: textOf(product.warranty_unit),
    vatPercentage: textOf(product.vat_percentage),
    unitId: textOf(product.unit_id),
    updatedAt: textOf(product.updated_at),
    createdAt: textOf(product.created_at),
    id: StringExtension.toDouble(textOf(product.id)),
  }
}

function textOf(value: unknown): string | undefined {
  return value == null ? undefined : String(value)
}
