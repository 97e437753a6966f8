import { realText } from '../../../../common/api/json_text'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import type { AddProductData } from '../../data/add_product_data'

/** What the analytics services hear of a product's form. */
export class ProductFormEvents {
  /** The screen from which the form was opened. */
  constructor(private readonly medium: string) {}

  viewProductAddEvent = () => this.#log('view_new_product_form')
  addProductSuccessEvent = () => this.#log('submit_form_successful')
  addProductErrorEvent = () => this.#log('submit_form_unsuccessful', { submit_type: 'Product' })
  leaveFormDialogEvent = () => this.#log('leave_form_confirmation')
  leaveFormConfirmEvent = () => this.#log('leave_form')

  addVariationEvent = (optionCount: number) =>
    this.#log('add_variation', { variation_count: String(optionCount) })

  addProductSubmitEvent = ({ name, categoryName, variations = [] }: AddProductData) => {
    const counted = variations.filter(({ stockData }) => stockData?.amount !== undefined)
    return this.#log('submit_new_product_form', {
      product_name: name,
      category_name: categoryName,
      total_stock: realText(counted.reduce((total, { stock = 0 }) => total + stock, 0)),
      variation_count: String(variations[0]?.combination?.length ?? 0),
      combination_count: String(variations.length),
    })
  }

  #log(event: string, data?: Record<string, string | undefined>) {
    return CommonEventUtil.logEvent(event, this.medium, 'product_add', data)
  }
}
