import { real } from '../../api/json_text'
import { sendSingleEvent } from './single_event'

/** What the analytics services know as "added to cart"; the id tells what really happened. */
export class FBAddToCart {
  constructor(
    readonly id: string,
    readonly quantity: number,
    readonly price: number,
  ) {}

  buildEvent(): Promise<void> {
    const { id, quantity, price } = this
    return sendSingleEvent('set_fb_event', 'ADD_TO_CART_EVENT', { id, quantity, price: real(price) })
  }
}
