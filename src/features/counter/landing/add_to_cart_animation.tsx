import type { ComponentChildren, RefObject } from 'preact'
import { useEffect, useRef } from 'preact/hooks'
import { wantsLessMotion } from '../../../platform/less_motion'
import './add_to_cart_animation.css'

/** Flies a copy of what was tapped into the cart indicator; ends when it has arrived. */
export type RunAddToCardAnimation = (tapped: HTMLElement | null) => Promise<void>

interface AddToCartAnimationProps {
  /** The cart indicator. It may be drawn as late as the copy takes off towards it. */
  cartKey: RefObject<HTMLElement | null>
  /** Called once, with the operation that starts a flight. */
  receiveRunAddToCardAnimation: (run: RunAddToCardAnimation) => void
  children: ComponentChildren
}

/** How far a copy rises above its row, and how much wider and higher it grows there. */
const rise = 30
const growth = 30

/** Wraps a whole page. Flights are on their own: quick taps give several at once. */
export function AddToCartAnimation({
  cartKey,
  receiveRunAddToCardAnimation,
  children,
}: AddToCartAnimationProps) {
  const sky = useRef<HTMLDivElement>(null)
  useEffect(() => {
    receiveRunAddToCardAnimation(async tapped => {
      if (sky.current && tapped && !wantsLessMotion()) await fly(tapped, cartKey, sky.current)
    })
  }, [])
  return (
    <>
      {children}
      <div ref={sky} class="add-to-cart-animation-sky" aria-hidden="true" />
    </>
  )
}

async function fly(tapped: HTMLElement, cartKey: RefObject<HTMLElement | null>, sky: HTMLElement) {
  const from = globalPaintBounds(tapped)
  if (!from) return
  const copy = tapped.cloneNode(true) as HTMLElement
  copy.classList.add('add-to-cart-animation-copy')
  Object.assign(copy.style, {
    left: `${from.left}px`,
    top: `${from.top}px`,
    width: `${from.width}px`,
    height: `${from.height}px`,
  })
  sky.append(copy)

  const raised = placing(from, {
    left: from.left,
    top: from.top - (from.height + rise),
    width: from.width + growth,
    height: from.height + growth,
  })
  await move(copy, ['none', raised], { delay: 75, duration: 500, easing: 'ease-in-out' })
  const cart = globalPaintBounds(cartKey.current)
  if (cart) await move(copy, [raised, placing(from, cart)], { duration: 200, easing: 'ease-in' })
  copy.remove()
}

type Bounds = Pick<DOMRect, 'left' | 'top' | 'width' | 'height'>

/** Where a view stands on the screen; nothing when it isn't laid out. */
function globalPaintBounds(view: HTMLElement | null): Bounds | undefined {
  const bounds = view?.getBoundingClientRect()
  return bounds && bounds.width > 0 && bounds.height > 0 ? bounds : undefined
}

function placing(from: Bounds, to: Bounds) {
  const [x, y] = [to.left - from.left, to.top - from.top]
  return `translate(${x}px, ${y}px) scale(${to.width / from.width}, ${to.height / from.height})`
}

async function move(copy: HTMLElement, transform: string[], timing: KeyframeAnimationOptions) {
  await copy.animate({ transform }, { ...timing, fill: 'both' }).finished
}
