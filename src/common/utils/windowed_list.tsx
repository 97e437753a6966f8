import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import './windowed_list.css'

interface WindowedListProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  children: (item: Item, index: number) => ComponentChildren
  /** Used until the first row has been measured. */
  rowHeight: number
  class?: string
}

/** Rows drawn beyond each edge, so that a quick flick finds them there. */
const margin = 12
/** The drawn range moves in steps, so that most scroll events draw nothing. */
const step = 6

/** A list of any length that draws only the rows in sight. All rows are of one height, whatever the font size. */
export function WindowedList<Item>({
  items,
  keyOf,
  children,
  rowHeight,
  class: name = '',
}: WindowedListProps<Item>) {
  const scroller = useRef<HTMLDivElement>(null)
  const firstRow = useRef<HTMLLIElement>(null)
  const [height, setHeight] = useState(rowHeight)
  const [range, setRange] = useState({ start: 0, end: margin * 2 })

  const lookAgain = () => {
    const { scrollTop, clientHeight } = scroller.current!
    const start = Math.max(0, Math.floor(scrollTop / height / step) * step - margin)
    const end = Math.ceil((scrollTop + clientHeight) / height / step) * step + margin
    if (start !== range.start || end !== range.end) setRange({ start, end })
  }

  useLayoutEffect(() => {
    const measured = firstRow.current?.getBoundingClientRect().height
    if (measured && Math.abs(measured - height) > 0.1) setHeight(measured)
    lookAgain()
  }, [items.length, height])

  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => {
      const measured = firstRow.current?.getBoundingClientRect().height
      if (measured) setHeight(measured)
    })
    observer.observe(scroller.current!)
    return () => observer.disconnect()
  }, [])

  const start = Math.min(range.start, Math.max(0, items.length - step))
  const rows = items.slice(start, range.end)
  return (
    <div ref={scroller} class={`windowed-list ${name}`} onScroll={lookAgain}>
      <ul style={{ height: items.length * height, paddingTop: start * height }}>
        {rows.map((item, index) => (
          <li key={keyOf(item)} ref={index === 0 ? firstRow : undefined}>
            {children(item, start + index)}
          </li>
        ))}
      </ul>
    </div>
  )
}
