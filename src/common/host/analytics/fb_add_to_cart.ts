import { real } from '../../api/json_text'
import { sendSingleEvent } from './single_event'

/** The product ids that the analytics services get. Each id stands for an action of the owner. */
const ids = {
  salePaymentOpened: '1000',
  storeShared: '1017',
  orderAccepted: '1018',
  productAdded: '1019',
  incomeSaved: '1020',
  expenseSaved: '1021',
}

export type CartEvent = keyof typeof ids

/** An action of the owner that is reported to the analytics services as "added to cart". */
export class FBAddToCart {
  constructor(
    readonly event: CartEvent,
    readonly quantity: number,
    readonly price: number,
  ) {}

  send(): Promise<void> {
    const product = { id: ids[this.event], quantity: this.quantity, price: real(this.price) }
    return sendSingleEvent('set_fb_event', 'ADD_TO_CART_EVENT', product)
  }
}
