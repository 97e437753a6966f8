import { useLayoutEffect, useRef } from 'preact/hooks'
import { cartCurve, type Point } from './cart_curve'
import './easy_cart_animation.css'

interface EasyCartAnimationProps {
  start: Point
  end: Point
  /** Of the card's border. */
  color: string
}

/** How long the card flies. Its owner takes it away then. */
export const easyCartFlight = 300

const steps = 20

/** A small card that flies from the quick-sell pad to the cart as soon as it is shown. */
export function EasyCartAnimation({ start, end, color }: EasyCartAnimationProps) {
  const card = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const path = Array.from({ length: steps + 1 }, (_, step) => {
      const { x, y } = cartCurve(start, end, step / steps)
      return `translate(${x}px, ${y}px)`
    })
    const flight = card.current?.animate({ transform: path }, { duration: easyCartFlight, fill: 'both' })
    return () => flight?.cancel()
  }, [])
  return <div ref={card} class="easy-cart-animation-card" style={{ borderColor: color }} aria-hidden="true" />
}
