import { createRef } from 'preact'
import { wantsLessMotion } from '../../../platform/less_motion'
import { cartCurve } from './cart_curve'
import './cart_flights.css'

/** How far a copy rises above its row, and how much wider and higher it grows there. */
const rise = 30
const growth = 30

const curveSteps = 20

/** Shows how what is sold gets into the cart. Quick taps give several flights at once, each on its own. */
export class CartFlights {
  readonly cart = createRef<HTMLElement>()
  /** Lies over the page, and lets every tap through. */
  readonly sky = createRef<HTMLDivElement>()

  /** A copy of a product's picture rises from its row, then shrinks into the cart. */
  async flyPicture(picture: HTMLElement) {
    const from = boundsOf(picture)
    if (!from || wantsLessMotion()) return
    const copy = this.#launch(picture.cloneNode(true) as HTMLElement, 'cart-flights-picture')
    Object.assign(copy.style, {
      left: `${from.left}px`,
      top: `${from.top}px`,
      width: `${from.width}px`,
      height: `${from.height}px`,
    })
    const raised = placing(from, {
      left: from.left,
      top: from.top - (from.height + rise),
      width: from.width + growth,
      height: from.height + growth,
    })
    await move(copy, ['none', raised], { delay: 75, duration: 500, easing: 'ease-in-out' })
    // The page may have gone by now.
    const cart = boundsOf(this.cart.current)
    if (cart) await move(copy, [raised, placing(from, cart)], { duration: 200, easing: 'ease-in' })
    copy.remove()
  }

  /** A small card flies from a key of the pad in a curve. */
  async flyCard(key: HTMLElement) {
    const [start, end] = [boundsOf(key), boundsOf(this.cart.current)]
    if (!start || !end || wantsLessMotion()) return
    const card = this.#launch(document.createElement('div'), 'cart-flights-card')
    const path = Array.from({ length: curveSteps + 1 }, (_, step) => {
      const { x, y } = cartCurve(start, end, step / curveSteps)
      return `translate(${x}px, ${y}px)`
    })
    await move(card, path, { duration: 300 })
    card.remove()
  }

  #launch(flying: HTMLElement, look: string): HTMLElement {
    flying.classList.add(look)
    this.sky.current?.append(flying)
    return flying
  }
}

type Bounds = Pick<DOMRect, 'left' | 'top' | 'width' | 'height'>

/** Where an element stands on the screen; nothing when it isn't laid out. */
function boundsOf(element: HTMLElement | null): DOMRect | undefined {
  const bounds = element?.getBoundingClientRect()
  return bounds && bounds.width > 0 && bounds.height > 0 ? bounds : undefined
}

function placing(from: Bounds, to: Bounds) {
  const [x, y] = [to.left - from.left, to.top - from.top]
  return `translate(${x}px, ${y}px) scale(${to.width / from.width}, ${to.height / from.height})`
}

async function move(flying: HTMLElement, transform: string[], timing: KeyframeAnimationOptions) {
  await flying.animate({ transform }, { ...timing, fill: 'both' }).finished
}
