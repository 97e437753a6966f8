import { Component, type ComponentChildren } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import './windowed_list.css'

interface WindowedListProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  /** Renders a row, once for each item. A part that reads a signal must be a component of its own. */
  children: DrawRow<Item>
  /** The height in pixels that is assumed until the first row has been measured. */
  rowHeight: number
  /** What the items belong to, such as a search text. When it changes, the list scrolls to the top. */
  scrollResetKey?: unknown
  class?: string
}

type DrawRow<Item> = (item: Item) => ComponentChildren

/** The number of rows rendered above and below the visible area, so that a quick flick shows no gap. */
const margin = 12
/**
 * The number of rows added at a time, few enough for a cheap phone to render between two frames. Five rows
 * fill half a screen, which is all that a keyboard leaves visible. The margin is filled in smaller steps.
 */
const step = { inSight: 5, inMargin: 2 }

interface Range {
  scrollResetKey: unknown
  start: number
  end: number
}

/**
 * Shows a list of any length, but renders only the rows in and near the visible area. All rows must have the
 * same height, which may depend on the font size.
 */
export function WindowedList<Item>({
  items,
  keyOf,
  children,
  rowHeight,
  scrollResetKey,
  class: look = '',
}: WindowedListProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null)
  const topRow = useRef({ index: 0, key: items[0] && keyOf(items[0]), isScrolled: false })
  const [height, setHeight] = useState(rowHeight)
  const [drawn, setDrawn] = useState<Range>()
  const range =
    drawn && drawn.scrollResetKey === scrollResetKey ? drawn : { scrollResetKey, start: 0, end: step.inSight }

  const drawAround = () => {
    // Scroll events arrive a frame late, when the list may have been removed.
    if (!scroller.current) return
    const { scrollTop, clientHeight } = scroller.current
    const index = Math.min(Math.floor(scrollTop / height), items.length - 1)
    topRow.current = { index, key: items[index] && keyOf(items[index]), isScrolled: scrollTop > 0 }
    const sight = {
      scrollResetKey,
      start: Math.floor(scrollTop / height),
      end: Math.ceil((scrollTop + clientHeight) / height),
    }
    const next = nextRange(range, sight)
    if (next.start !== range.start || next.end !== range.end) setDrawn(next)
  }

  // Scrolls to the top for a new `scrollResetKey`. A list at the top skips this: using `scrollTop` here
  // forces an extra layout.
  useLayoutEffect(() => {
    if (topRow.current.isScrolled) scroller.current!.scrollTop = 0
  }, [scrollResetKey])

  // Keeps the visible rows in place when rows above them are added or removed.
  useLayoutEffect(() => {
    const { index, key, isScrolled } = topRow.current
    const scrollTop = isScrolled ? scroller.current!.scrollTop : 0
    const place = scrollTop > 0 ? items.findIndex(item => keyOf(item) === key) : index
    if (place < 0 || place === index) return
    scroller.current!.scrollTop = scrollTop + (place - index) * height
    drawAround()
  }, [items])

  useEffect(drawAround, [items, scrollResetKey, height, drawn])
  // The observer is called between layout and painting, so that measuring a row forces no extra layout.
  useLayoutEffect(() => {
    const list = scroller.current!.firstElementChild!
    const observer = new ResizeObserver(() => {
      const measured = list.firstElementChild?.getBoundingClientRect().height
      if (measured) setHeight(known => (Math.abs(measured - known) > 0.1 ? measured : known))
    })
    observer.observe(list)
    return () => observer.disconnect()
  }, [])

  const start = Math.min(range.start, Math.max(0, items.length - step.inSight))
  return (
    <div ref={scroller} class={`windowed-list ${look}`} onScroll={drawAround}>
      <ul style={{ height: `${items.length * height}px` }}>
        {items.slice(start, range.end).map((item, index) => (
          <li key={keyOf(item)} style={{ top: `${(start + index) * height}px` }}>
            <Row item={item} draw={children} />
          </li>
        ))}
      </ul>
    </div>
  )
}

interface RowProps<Item> {
  item: Item
  draw: DrawRow<Item>
}

/**
 * A row, which is rendered again only for another item. It is a class because `shouldComponentUpdate` can
 * skip the rendering before it costs anything.
 */
class Row<Item> extends Component<RowProps<Item>> {
  override shouldComponentUpdate({ item, draw }: RowProps<Item>) {
    return item !== this.props.item || draw !== this.props.draw
  }

  override render({ item, draw }: RowProps<Item>) {
    return draw(item)
  }
}

/** Returns the range to render next: one step closer to the visible rows and their margin. */
function nextRange(drawn: Range, sight: Range): Range {
  const { scrollResetKey, start, end } = sight
  if (drawn.end <= start || drawn.start >= end) return { scrollResetKey, start, end: start + step.inSight }
  const first = Math.max(0, Math.floor((start - margin) / step.inMargin) * step.inMargin)
  const last = Math.ceil((end + margin) / step.inMargin) * step.inMargin
  if (drawn.start > start || drawn.end < end) {
    return {
      scrollResetKey,
      start: drawn.start > start ? Math.max(start, drawn.start - step.inSight) : Math.max(first, drawn.start),
      end: drawn.end < end ? Math.min(end, drawn.end + step.inSight) : Math.min(last, drawn.end),
    }
  }
  return {
    scrollResetKey,
    start: Math.max(first, drawn.start - step.inMargin),
    end: Math.min(last, drawn.end + step.inMargin),
  }
}
