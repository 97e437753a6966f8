import { CommonAPIUrls } from '../../../../common/api/common_api_urls'
import { urlPath } from '../../../../common/api/url_path'

/** Paths below the API's address; the methods give whole addresses. */
export class InventoryApiUrls {
  static readonly urlPrefix = 'pos/v1/'
  static readonly productList = `${InventoryApiUrls.urlPrefix}products`
  static readonly addProduct = `${InventoryApiUrls.urlPrefix}products`
  static readonly products = `${InventoryApiUrls.urlPrefix}products/`
  static readonly unit = `${InventoryApiUrls.urlPrefix}units`
  static readonly categoryList = `${InventoryApiUrls.urlPrefix}category-tree`
  static readonly categoryAdd = `${InventoryApiUrls.urlPrefix}categories`
  static readonly subCategoryAdd = `${InventoryApiUrls.urlPrefix}categories/sub-category`
  static readonly categoryDetails = `${InventoryApiUrls.urlPrefix}categories/`
  static readonly accounts = 'v2/accounting/cash-accounts'

  static categoryListForTheme() {
    return `${CommonAPIUrls.baseUrl}${InventoryApiUrls.urlPrefix}partner-categories`
  }

  static updateProductStock(productId: string) {
    return CommonAPIUrls.baseUrl + InventoryApiUrls.products + urlPath`${productId}/add-stock`
  }
}

/** The back-end knows these two by a second slash behind its address. */
export class InventoryUrlBuilder {
  static suggestionsUrl() {
    return `${CommonAPIUrls.baseUrl}/pos/v1/options`
  }

  static weightUnitsUrl() {
    return `${CommonAPIUrls.baseUrl}/pos/v1/weight-units`
  }
}
