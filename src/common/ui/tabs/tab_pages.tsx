import type { Signal } from '@preact/signals'
import type { ComponentChildren, RefObject } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { wantsLessMotion } from '../../../platform/less_motion'
import './tab_pages.css'

interface TabPagesProps {
  /** The place of the page on show. A swipe changes it. */
  current: Signal<number>
  /** The places of those that begin anew each time that they come into sight. */
  fleeting?: readonly number[]
  children: ComponentChildren[]
}

/** Pages side by side, changed by a swipe. Each is made when it first comes into sight, and keeps its state. */
export function TabPages({ current, fleeting = [], children }: TabPagesProps) {
  const row = useRef<HTMLDivElement>(null)
  const isPlaced = useRef(false)
  /** On the way to a page that was tapped: what slides past needn't be made. */
  const isSliding = useRef(false)
  const index = current.value

  useLayoutEffect(() => {
    const isFirst = !isPlaced.current
    isPlaced.current = true
    // The row begins there by itself, and to ask for its width costs a layout while the page is drawn.
    if (isFirst && index === 0) return
    const behavior = isFirst || wantsLessMotion() ? 'instant' : 'smooth'
    isSliding.current = behavior === 'smooth'
    row.current!.scrollTo({ left: index * row.current!.clientWidth, behavior })
  }, [index])

  const settled = () => {
    isSliding.current = false
    // The slide may have outlived its page.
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
          isFleeting={fleeting.includes(place)}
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
    // Its neighbour touches the page on show, which is not yet in sight.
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
