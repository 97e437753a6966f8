import { Component, type ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import type { Paged } from './paged'
import './paged_list.css'
import { ProgressCircle } from './progress_circle'

interface PagedListProps<Item, Filter> {
  of: Paged<Item, Filter>
  /**
   * Draws an entry, with a heading above it where the entry before calls for one. It is called again when either is
   * replaced by another object, and when a signal that it reads changes.
   */
  children: DrawRow<Item>
  /**
   * The next page is due when the end is so many pixels below what is in sight, so at once where the rows don't fill
   * the window. Left out, only a pull beyond the end asks for it.
   */
  nextWithin?: number | undefined
}

type DrawRow<Item> = (item: Item, before: Item | undefined) => ComponentChildren

/** So many rows are added at a time: few enough for a cheap phone between two frames. */
const step = 3
/** Pixels below what is in sight where rows are drawn, so that a quick flick finds them there. */
const reserve = 1500
/** The browser lays out so many rows together, or skips them: thousands one by one would keep it busy. */
const blockSize = 15

/** The rows of a paged list, of any height. Another load is read from the top. */
export function PagedList<Item, Filter>(props: PagedListProps<Item, Filter>) {
  return <Rows key={props.of.value.value?.load} {...props} />
}

function Rows<Item, Filter>({ of: list, children, nextWithin }: PagedListProps<Item, Filter>) {
  const { items } = list
  const [drawn, setDrawn] = useState(Math.ceil(innerHeight / 72))
  const scroller = useRef<HTMLDivElement>(null)
  const askedBehind = useRef<readonly Item[]>([])
  /** The scroll that is under way has asked: its end is no pull, not even when that page has failed by then. */
  const hasAsked = useRef(false)

  const belowSight = () => {
    // A scroll is told a frame late, perhaps to a list that has gone.
    if (!scroller.current) return Infinity
    const { scrollHeight, scrollTop, clientHeight } = scroller.current
    return scrollHeight - scrollTop - clientHeight
  }
  const lookAhead = () => {
    if (drawn < items.length) {
      if (belowSight() < reserve) setDrawn(drawn + step)
    } else if (nextWithin !== undefined && askedBehind.current !== items && belowSight() <= nextWithin) {
      // Once: a page that fails or is empty is asked for again by a pull, not by each pixel.
      askedBehind.current = items
      hasAsked.current = true
      void list.loadNext()
    }
  }
  useEffect(lookAhead, [items, drawn])
  const pull = usePull(() => drawn >= items.length && belowSight() < 2, list.loadNext, hasAsked)

  const rows = items.slice(0, drawn)
  const blocks = Array.from({ length: Math.ceil(rows.length / blockSize) }, (_, index) => index * blockSize)
  const isLoading = list.isLoadingNext.value
  return (
    <div ref={scroller} class="paged-list" aria-busy={isLoading} onScroll={lookAhead} {...pull}>
      {blocks.map(start => (
        <Block
          key={start}
          rows={rows.slice(start, start + blockSize)}
          before={rows[start - 1]}
          draw={children}
        />
      ))}
      <div class="paged-list-end">{isLoading && <ProgressCircle size={28} />}</div>
    </div>
  )
}

interface BlockProps<Item> {
  rows: readonly Item[]
  before: Item | undefined
  draw: DrawRow<Item>
}

/** Isn't drawn again when rows join other blocks. A class can say so before anything is spent on it. */
class Block<Item> extends Component<BlockProps<Item>> {
  override shouldComponentUpdate({ rows, before }: BlockProps<Item>) {
    const shown = this.props
    return (
      before !== shown.before ||
      rows.length !== shown.rows.length ||
      rows.some((row, index) => row !== shown.rows[index])
    )
  }

  override render() {
    return <BlockRows {...this.props} />
  }
}

/** A component of its own, so that it is drawn again when a signal in one of its rows changes. */
function BlockRows<Item>({ rows, before, draw }: BlockProps<Item>) {
  return (
    <ul>
      {rows.map((item, index) => (
        <li key={index}>{draw(item, index > 0 ? rows[index - 1] : before)}</li>
      ))}
    </ul>
  )
}

/**
 * A web view tells of no pull beyond the end. Each scroll that runs into the end counts as one, and each push of a
 * thumb that finds the list there already.
 */
function usePull(isAtEnd: () => boolean, onPull: () => unknown, hasAsked: { current: boolean }) {
  const pushedFrom = useRef<number | undefined>(undefined)
  return {
    onScrollEnd: () => {
      if (isAtEnd() && !hasAsked.current) onPull()
      hasAsked.current = false
    },
    onTouchStart: ({ touches }: TouchEvent) => {
      hasAsked.current = false
      pushedFrom.current = isAtEnd() ? touches[0]!.clientY : undefined
    },
    onTouchEnd: ({ changedTouches }: TouchEvent) => {
      if (pushedFrom.current !== undefined && pushedFrom.current - changedTouches[0]!.clientY > 20) onPull()
    },
  }
}
