import { createRef } from 'preact'
import { prefersReducedMotion } from '../../../platform/reduced_motion'
import { cartCurve } from './cart_curve'
import './cart_flights.css'

/** Pixels by which a copied picture rises above its row, and by which its width and height grow. */
const rise = 30
const growth = 30

const curveSteps = 20

/** Animates products and amounts on their way to the cart. Quick taps start several animations at once. */
export class CartFlights {
  readonly cart = createRef<HTMLElement>()
  /** The layer above the page that contains the moving elements. Taps go through it. */
  readonly sky = createRef<HTMLDivElement>()

  /** Moves a copy of a product's picture up from its row, then shrinks it into the cart. */
  async flyPicture(picture: HTMLElement) {
    const from = boundsOf(picture)
    if (!from || prefersReducedMotion()) return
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
    // The page may have been closed in the meantime.
    const cart = boundsOf(this.cart.current)
    if (cart) await move(copy, [raised, placing(from, cart)], { duration: 200, easing: 'ease-in' })
    copy.remove()
  }

  /** Moves a small card in a curve from a key of the pad to the cart. */
  async flyCard(key: HTMLElement) {
    const [start, end] = [boundsOf(key), boundsOf(this.cart.current)]
    if (!start || !end || prefersReducedMotion()) return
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

/** Returns the bounds of an element. Undefined if the element isn't displayed. */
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
