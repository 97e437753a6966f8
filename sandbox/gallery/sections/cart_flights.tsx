import { createRef } from 'preact'
import { useState } from 'preact/hooks'
import { AssetImage } from '../../../src/assets/asset_image'
import {
  AddToCartAnimation,
  type RunAddToCardAnimation,
} from '../../../src/features/counter/landing/add_to_cart_animation'
import { EasyCartAnimation, easyCartFlight } from '../../../src/features/counter/landing/easy_cart_animation'
import { Trigger } from '../gallery'

export const title = 'Flights into the cart'

const cart = createRef<HTMLElement>()
const thumbnail = createRef<HTMLElement>()
let run: RunAddToCardAnimation

export function Section() {
  const [isFlying, setFlying] = useState(false)
  const flyEasily = () => {
    setFlying(true)
    setTimeout(() => setFlying(false), easyCartFlight)
  }
  return (
    <AddToCartAnimation
      cartKey={cart}
      receiveRunAddToCardAnimation={given => {
        run = given
      }}
    >
      <div style={{ display: 'grid', height: '300px', padding: '16px', alignContent: 'space-between' }}>
        <span ref={cart} data-cart style={{ justifySelf: 'end', lineHeight: 0 }}>
          <AssetImage path="assets/icons/shopping_cart.svg" />
        </span>
        <span ref={thumbnail} data-thumbnail style={{ width: '56px', lineHeight: 0 }}>
          <AssetImage path="assets/images/pos/quick_sell_icon.svg" width={56} />
        </span>
      </div>
      <Trigger name="AddToCartAnimation" onClick={() => run(thumbnail.current)} />
      <Trigger name="EasyCartAnimation" onClick={flyEasily} />
      {isFlying && (
        <EasyCartAnimation start={{ x: 100, y: 500 }} end={{ x: 300, y: 50 }} color="var(--primary)" />
      )}
    </AddToCartAnimation>
  )
}
