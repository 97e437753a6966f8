import { createRef } from 'preact'
import { AssetImage } from '../../../src/assets/asset_image'
import { CartFlights } from '../../../src/features/counter/landing/cart_flights'
import { Trigger } from '../gallery'

export const title = 'Flights into the cart'

const flights = new CartFlights()
const thumbnail = createRef<HTMLElement>()

export function Section() {
  return (
    <>
      <div style={{ display: 'grid', height: '300px', padding: '16px', alignContent: 'space-between' }}>
        <span ref={flights.cart} data-cart style={{ justifySelf: 'end', lineHeight: 0 }}>
          <AssetImage path="assets/icons/shopping_cart.svg" />
        </span>
        <span ref={thumbnail} data-thumbnail style={{ width: '56px', lineHeight: 0 }}>
          <AssetImage path="assets/images/pos/quick_sell_icon.svg" width={56} />
        </span>
      </div>
      <Trigger name="From the list" onClick={() => flights.flyPicture(thumbnail.current!)} />
      <Trigger name="From the pad" onClick={() => flights.flyCard(thumbnail.current!)} />
      <div ref={flights.sky} class="cart-flights-sky" aria-hidden="true" />
    </>
  )
}
