import { realText } from '../../../../common/api/json_text'
import { sum } from '../../../../common/formats/decimals'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { FBAddToCart } from '../../../../common/host/analytics/fb_add_to_cart'
import type { EnteredProduct } from '../../data/entered_product'

/** Sends the analytics events of the product form. */
export class ProductFormEvents {
  /** `medium` is the screen that opened the form. */
  constructor(private readonly medium: string) {}

  viewProductAddEvent = () => this.#log('view_new_product_form')
  /** Sends the event for a saved product. A new product is also reported as added to the cart. */
  addProductSuccessEvent = (added?: EnteredProduct) => {
    if (added) void new FBAddToCart('productAdded', 1, added.price ?? 0).send()
    return this.#log('submit_form_successful')
  }
  addProductErrorEvent = () => this.#log('submit_form_unsuccessful', { submit_type: 'Product' })
  leaveFormDialogEvent = () => this.#log('leave_form_confirmation')
  leaveFormConfirmEvent = () => this.#log('leave_form')

  addVariationEvent = (optionCount: number) =>
    this.#log('add_variation', { variation_count: String(optionCount) })

  addProductSubmitEvent = ({ name, categoryName, combinations = [] }: EnteredProduct) => {
    const counted = combinations.filter(({ lastBatch }) => lastBatch?.amount !== undefined)
    return this.#log('submit_new_product_form', {
      product_name: name,
      category_name: categoryName,
      total_stock: realText(sum(counted.map(({ stock }) => stock)).toNumber()),
      variation_count: String(combinations[0]?.values?.length ?? 0),
      combination_count: String(combinations.length),
    })
  }

  #log(event: string, data?: Record<string, string | undefined>) {
    return CommonEventUtil.logEvent(event, this.medium, 'product_add', data)
  }
}
