import { isJsonObject, type JsonFields } from '../../../../common/api/json_fields'
import { StringExtension } from '../../../../common/formats/all_extension'

/** The product exists once this answer has come, so nothing in it may make the answer unreadable. */
export interface ProductCreateResponse {
  message?: string
  product?: Product
}

/** The product as it was created. Amounts and ids other than its own are texts. */
export interface Product {
  partnerId?: string
  categoryId?: string
  name?: string
  description?: string
  warranty?: string
  warrantyUnit?: string
  vatPercentage?: string
  unitId?: string
  updatedAt?: string
  createdAt?: string
  id?: number
}

/** The answer to changing a product. */
export interface ProductUpdateResponse {
  message: string
}

export function readProductCreateResponse({ json }: JsonFields): ProductCreateResponse {
  return {
    message: textOf(json.message),
    product: json.product == null ? undefined : readProduct(json.product),
  }
}

function readProduct(product: unknown): Product {
  if (!isJsonObject(product)) return {}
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
