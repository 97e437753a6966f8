import type { Signal } from '@preact/signals'
import type { ComponentChildren, RefObject } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { prefersReducedMotion } from '../../../platform/reduced_motion'
import './tab_pages.css'

interface TabPagesProps {
  /** The index of the visible page. A swipe changes it. */
  current: Signal<number>
  /** The indexes of the pages that are created again each time they become visible. */
  recreated?: readonly number[]
  children: ComponentChildren[]
}

/**
 * Shows one of several pages, which the owner changes with a swipe. A page is created when it first becomes
 * visible, and then keeps its state.
 */
export function TabPages({ current, recreated = [], children }: TabPagesProps) {
  const row = useRef<HTMLDivElement>(null)
  const isPlaced = useRef(false)
  /** True while scrolling to a tapped tab. Pages that only slide past are not created. */
  const isSliding = useRef(false)
  const index = current.value

  useLayoutEffect(() => {
    const isFirst = !isPlaced.current
    isPlaced.current = true
    // The row starts with page 0 anyway, and reading its width here would force an extra layout.
    if (isFirst && index === 0) return
    const behavior = isFirst || prefersReducedMotion() ? 'instant' : 'smooth'
    isSliding.current = behavior === 'smooth'
    row.current!.scrollTo({ left: index * row.current!.clientWidth, behavior })
  }, [index])

  const settled = () => {
    isSliding.current = false
    // The scroll can end after the page was closed.
    if (!row.current) return
    const { scrollLeft, clientWidth } = row.current
    current.value = Math.round(scrollLeft / clientWidth)
  }
  return (
    <div ref={row} class="tab-pages" onScrollEnd={settled}>
      {children.map((page, place) => (
        <TabPage
          key={place}
          isCurrent={place === index}
          isFleeting={recreated.includes(place)}
          isSliding={isSliding}
        >
          {page}
        </TabPage>
      ))}
    </div>
  )
}

interface TabPageProps {
  isCurrent: boolean
  isFleeting: boolean
  isSliding: RefObject<boolean>
  children: ComponentChildren
}

function TabPage({ isCurrent, isFleeting, isSliding, children }: TabPageProps) {
  const frame = useRef<HTMLDivElement>(null)
  const [isMade, setMade] = useState(isCurrent)
  useEffect(() => {
    if (isMade && !isFleeting) return
    const look = (entries: IntersectionObserverEntry[]) =>
      setMade(entries.at(-1)!.isIntersecting && (isCurrent || !isSliding.current))
    // With a threshold of 0, a page next to the visible one would count as visible: their edges touch.
    const observer = new IntersectionObserver(look, { threshold: 0.01 })
    observer.observe(frame.current!)
    return () => observer.disconnect()
  }, [isMade, isFleeting, isCurrent])
  return (
    <div ref={frame} class="tab-pages-page" role="tabpanel" inert={!isCurrent}>
      {isMade && children}
    </div>
  )
}
