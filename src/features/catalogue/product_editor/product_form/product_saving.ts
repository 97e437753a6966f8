import { withoutHaste } from '../../../../common/api/phone_clock'
import { SafeRepeat } from '../../../../common/api/safe_repeat'
import { readNumber } from '../../../../common/formats/amounts'
import { dateTimeOf, dateTimeText } from '../../../../common/formats/dates'
import { CatalogueListRepository } from '../../data/catalogue_list_repository'
import type { EnteredProduct } from '../../data/entered_product'
import type { Product } from '../../data/product'
import type { ProductDetail } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { withLeftIds } from './left_ids'

interface Change {
  product: EnteredProduct
  /** The product as the form found it; none for a new one. */
  opened: ProductDetail | undefined
  at: Date
}

/** The product at the back-end, when a try got no answer, and what that try has sent. */
interface Left {
  id: number
  sent: EnteredProduct
}

/** Saves a product once, however many tries it takes. */
export class ProductSaving {
  readonly #repository = new ProductRepository()
  readonly #repeat = new SafeRepeat(
    (change: Change, left: Left | undefined) => this.#send(change, left),
    change => this.#find(change),
  )

  get isUncertain() {
    return this.#repeat.isUncertain
  }

  save(product: EnteredProduct, opened: ProductDetail | undefined): Promise<void> {
    return this.#repeat.make({ product, opened, at: new Date() })
  }

  async #send({ product, opened }: Change, left: Left | undefined) {
    if (left) {
      const stored = await this.#repository.getProductDetails(String(left.id))
      return this.#repository.changeProduct(withLeftIds(product, left.sent, stored, opened), left.id)
    }
    if (opened?.id === undefined) return this.#repository.addProduct(product)
    return this.#repository.changeProduct(product, opened.id)
  }

  async #find({ product, opened, at }: Change): Promise<Left | undefined> {
    const id = opened?.id ?? (await findAdded(product, at))
    return id === undefined ? undefined : { id, sent: product }
  }
}

/** The new product, if it has arrived. One that another phone has added meanwhile isn't taken for it. */
async function findAdded(sent: EnteredProduct, at: Date): Promise<number | undefined> {
  const since = dateTimeText(dateTimeOf(withoutHaste(at)))
  const { products = [] } = await new CatalogueListRepository().getProducts(since)
  return products.find(product => (product.createdAt ?? '') >= since && isSame(product, sent))?.id
}

function isSame({ name, categoryId, variations = [] }: Product, sent: EnteredProduct) {
  const combinations = sent.combinations ?? []
  const price = combinations.length > 0 ? combinations[0]!.channelData?.[0]?.price : sent.price
  return (
    name === sent.name?.trim() &&
    categoryId === sent.categoryId &&
    variations.length === Math.max(1, combinations.length) &&
    readNumber(variations[0]!.channelData?.[0]?.originalPrice) === price
  )
}
