import { Component, type ComponentChildren } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import './windowed_list.css'

interface WindowedListProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  /** Draws a row, and again only for another item: what reads a signal in it is a component of its own. */
  children: DrawRow<Item>
  /** Used until the first row has been measured. */
  rowHeight: number
  /** What the list answers to, such as a search: another one is read from the top. */
  subject?: unknown
  class?: string
}

type DrawRow<Item> = (item: Item) => ComponentChildren

/** Rows drawn beyond each edge, so that a quick flick finds them there. */
const margin = 12
/**
 * So many rows are added at a time, few enough for a cheap phone between two frames: half a screen, which is all that a
 * keyboard leaves in sight, then the other half, then the margin little by little.
 */
const step = { inSight: 5, inMargin: 2 }

interface Range {
  subject: unknown
  start: number
  end: number
}

/** A list of any length that draws only the rows in sight. All rows are of one height, whatever the font size. */
export function WindowedList<Item>({
  items,
  keyOf,
  children,
  rowHeight,
  subject,
  class: look = '',
}: WindowedListProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null)
  const topRow = useRef({ index: 0, key: items[0] && keyOf(items[0]), isScrolled: false })
  const [height, setHeight] = useState(rowHeight)
  const [drawn, setDrawn] = useState<Range>()
  const range = drawn && drawn.subject === subject ? drawn : { subject, start: 0, end: step.inSight }

  const drawAround = () => {
    // A scroll is told a frame late, perhaps to a list that has gone.
    if (!scroller.current) return
    const { scrollTop, clientHeight } = scroller.current
    const index = Math.min(Math.floor(scrollTop / height), items.length - 1)
    topRow.current = { index, key: items[index] && keyOf(items[index]), isScrolled: scrollTop > 0 }
    const sight = {
      subject,
      start: Math.floor(scrollTop / height),
      end: Math.ceil((scrollTop + clientHeight) / height),
    }
    const next = nextRange(range, sight)
    if (next.start !== range.start || next.end !== range.end) setDrawn(next)
  }

  // To set or read `scrollTop` while drawing costs a layout of its own, which a search from the top is spared.
  useLayoutEffect(() => {
    if (topRow.current.isScrolled) scroller.current!.scrollTop = 0
  }, [subject])

  // Rows that come or go above those in sight don't move them.
  useLayoutEffect(() => {
    const { index, key, isScrolled } = topRow.current
    const scrollTop = isScrolled ? scroller.current!.scrollTop : 0
    const place = scrollTop > 0 ? items.findIndex(item => keyOf(item) === key) : index
    if (place < 0 || place === index) return
    scroller.current!.scrollTop = scrollTop + (place - index) * height
    drawAround()
  }, [items])

  useEffect(drawAround, [items, subject, height, drawn])
  // The observer comes once the rows are laid out and before they are painted, so that measuring costs no layout.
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

/** Isn't drawn again when others join it. A class can say so before anything is spent on it. */
class Row<Item> extends Component<RowProps<Item>> {
  override shouldComponentUpdate({ item, draw }: RowProps<Item>) {
    return item !== this.props.item || draw !== this.props.draw
  }

  override render({ item, draw }: RowProps<Item>) {
    return draw(item)
  }
}

/** One step from what is drawn towards what should be. */
function nextRange(drawn: Range, sight: Range): Range {
  const { subject, start, end } = sight
  if (drawn.end <= start || drawn.start >= end) return { subject, start, end: start + step.inSight }
  const first = Math.max(0, Math.floor((start - margin) / step.inMargin) * step.inMargin)
  const last = Math.ceil((end + margin) / step.inMargin) * step.inMargin
  if (drawn.start > start || drawn.end < end) {
    return {
      subject,
      start: drawn.start > start ? Math.max(start, drawn.start - step.inSight) : Math.max(first, drawn.start),
      end: drawn.end < end ? Math.min(end, drawn.end + step.inSight) : Math.min(last, drawn.end),
    }
  }
  return {
    subject,
    start: Math.max(first, drawn.start - step.inMargin),
    end: Math.min(last, drawn.end + step.inMargin),
  }
}
