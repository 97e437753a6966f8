import type { ComponentChildren } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import './windowed_list.css'

interface WindowedListProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  children: (item: Item, index: number) => ComponentChildren
  /** Used until the first row has been measured. */
  rowHeight: number
  /** What the list answers to, such as a search: another one is read from the top. */
  subject?: unknown
  class?: string
}

/** Rows drawn beyond each edge, so that a quick flick finds them there. */
const margin = 12
/** So many rows are added at a time: few enough for a cheap phone between two frames. */
const step = 2

interface Range {
  subject: unknown
  start: number
  end: number
}

const nothing = Symbol('nothing drawn yet')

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
  const firstRow = useRef<HTMLLIElement>(null)
  const topRow = useRef({ index: 0, key: items[0] && keyOf(items[0]), isScrolled: false })
  const rowsInSight = useRef(Math.ceil(innerHeight / rowHeight))
  const [height, setHeight] = useState(rowHeight)
  const [range, setRange] = useState<Range>({ subject: nothing, start: 0, end: 0 })

  const drawAround = () => {
    const { scrollTop, clientHeight } = scroller.current!
    rowsInSight.current = Math.ceil(clientHeight / height)
    const index = Math.min(Math.floor(scrollTop / height), items.length - 1)
    topRow.current = { index, key: items[index] && keyOf(items[index]), isScrolled: scrollTop > 0 }
    const sight = {
      subject,
      start: Math.floor(scrollTop / height),
      end: Math.ceil((scrollTop + clientHeight) / height),
    }
    const next = nextRange(range, sight)
    if (next.start !== range.start || next.end !== range.end || subject !== range.subject) setRange(next)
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

  const measure = () => {
    const measured = firstRow.current?.getBoundingClientRect().height
    if (measured) setHeight(known => (Math.abs(measured - known) > 0.1 ? measured : known))
  }
  useLayoutEffect(measure, [items.length > 0])
  useEffect(drawAround, [items, subject, height, range])
  useLayoutEffect(() => {
    const observer = new ResizeObserver(measure)
    observer.observe(scroller.current!)
    return () => observer.disconnect()
  }, [])

  const isNew = subject !== range.subject
  const start = isNew ? 0 : Math.min(range.start, Math.max(0, items.length - step))
  const rows = items.slice(start, isNew ? rowsInSight.current : range.end)
  return (
    <div ref={scroller} class={`windowed-list ${look}`} onScroll={drawAround}>
      <ul style={{ height: `${items.length * height}px` }}>
        {rows.map((item, index) => (
          <li
            key={keyOf(item)}
            ref={index === 0 ? firstRow : undefined}
            style={{ top: `${(start + index) * height}px` }}
          >
            {children(item, start + index)}
          </li>
        ))}
      </ul>
    </div>
  )
}

/** The rows in sight are drawn at once, the margin around them follows little by little. */
function nextRange(drawn: Range, sight: Range): Range {
  const { subject, start, end } = sight
  if (drawn.subject !== subject || drawn.start > start || drawn.end < end) return sight
  return {
    subject,
    start: Math.max(0, Math.floor((start - margin) / step) * step, drawn.start - step),
    end: Math.min(Math.ceil((end + margin) / step) * step, drawn.end + step),
  }
}
