import { mayHaveSucceeded } from '../../../../common/api/api_failure'
import { isSameText } from '../../../../common/api/is_same_text'
import { notAheadOfBackEnd } from '../../../../common/api/phone_clock'
import { readNumber } from '../../../../common/formats/amounts'
import { dateTimeOf, dateTimeText } from '../../../../common/formats/dates'
import { SafeRepeat } from '../../../../common/ui/safe_repeat'
import { CatalogueListRepository } from '../../data/catalogue_list_repository'
import type { EnteredProduct } from '../../data/entered_product'
import type { Product } from '../../data/product'
import type { ProductDetail } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { withStoredIds } from './stored_ids'

interface Change {
  product: EnteredProduct
  /** The product when the form was opened. Undefined for a new product. */
  opened: ProductDetail | undefined
  at: Date
}

/** Saves a product only once, even if replies get lost and the owner tries again. */
export class ProductSaving {
  readonly #repository = new ProductRepository()
  readonly #repeat = new SafeRepeat(
    (change: Change, leftId: number | undefined) => this.#send(change, leftId),
    ({ product, opened, at }) => (opened ? this.#findChanged(opened) : findAdded(product, at)),
  )
  /** The products of failed attempts that the back-end may have stored all the same. */
  readonly #unanswered: EnteredProduct[] = []

  get isUncertain() {
    return this.#repeat.isUncertain
  }

  async save(product: EnteredProduct, opened: ProductDetail | undefined): Promise<void> {
    try {
      await this.#repeat.make({ product, opened, at: new Date() })
    } catch (error) {
      if (mayHaveSucceeded(error)) this.#unanswered.push(product)
      throw error
    }
  }

  /**
   * Returns the id of a changed product. Undefined if it is still as it was opened: the change may arrive later,
   * and would then replace the next one, and buy new batches twice.
   */
  async #findChanged(opened: ProductDetail) {
    const left = await this.#repository.getProductDetails(String(opened.id))
    return JSON.stringify(left) === JSON.stringify(opened) ? undefined : opened.id
  }

  async #send({ product, opened }: Change, leftId: number | undefined) {
    if (leftId !== undefined) {
      const left = await this.#repository.getProductDetails(String(leftId))
      return this.#repository.changeProduct(withStoredIds(product, this.#unanswered, left, opened), leftId)
    }
    if (opened?.id === undefined) return this.#repository.addProduct(product)
    return this.#repository.changeProduct(product, opened.id)
  }
}

/**
 * Returns the id of the new product, if the back-end has stored it. Name, category and price distinguish it
 * from products that other phones have added at the same time.
 */
async function findAdded(sent: EnteredProduct, at: Date): Promise<number | undefined> {
  const since = dateTimeText(dateTimeOf(notAheadOfBackEnd(at)))
  const { products = [] } = await new CatalogueListRepository().getProducts(since)
  return products.find(product => (product.createdAt ?? '') >= since && isSame(product, sent))?.id
}

function isSame({ name, categoryId, variations = [] }: Product, sent: EnteredProduct) {
  const combinations = sent.combinations ?? []
  const price = combinations.length > 0 ? combinations[0]!.channelData?.[0]?.price : sent.price
  return (
    isSameText(name, sent.name) &&
    categoryId === sent.categoryId &&
    variations.length === Math.max(1, combinations.length) &&
    readNumber(variations[0]!.channelData?.[0]?.originalPrice) === price
  )
}
