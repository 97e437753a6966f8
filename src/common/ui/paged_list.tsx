import { Component, type ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import type { Paged } from './paged'
import './paged_list.css'
import { ProgressCircle } from './progress_circle'

interface PagedListProps<Item, Filter> {
  of: Paged<Item, Filter>
  /**
   * Renders an entry. The entry before it decides whether a heading is needed. Called again when one of the
   * two is replaced by another object, or when a signal that it reads changes.
   */
  children: DrawRow<Item>
  /**
   * Loads the next page when the end of the list is less than this many pixels below the visible area. If it
   * is undefined, the owner has to pull beyond the end.
   */
  nextWithin?: number | undefined
}

type DrawRow<Item> = (item: Item, before: Item | undefined) => ComponentChildren

/** The number of rows added at a time: few enough for a cheap phone to render between two frames. */
const step = 3
/** Pixels below the visible area in which rows are rendered ahead, so that a quick flick shows no gap. */
const reserve = 1500
/** The number of rows that the browser lays out or skips together. Thousands of single rows would be slow. */
const blockSize = 15

/** Shows the rows of a paged list, which can differ in height. After a reload, it starts at the top again. */
export function PagedList<Item, Filter>(props: PagedListProps<Item, Filter>) {
  return <Rows key={props.of.value.value?.load} {...props} />
}

function Rows<Item, Filter>({ of: list, children, nextWithin }: PagedListProps<Item, Filter>) {
  const { items } = list
  const [drawn, setDrawn] = useState(Math.ceil(innerHeight / 72))
  const scroller = useRef<HTMLDivElement>(null)
  const askedBehind = useRef<readonly Item[]>([])
  /**
   * True if the current scroll has already requested a page. Its end then doesn't count as a pull, even if
   * that request has failed by then.
   */
  const hasAsked = useRef(false)

  const belowSight = () => {
    // Scroll events arrive a frame late, when the list may have been removed.
    if (!scroller.current) return Infinity
    const { scrollHeight, scrollTop, clientHeight } = scroller.current
    return scrollHeight - scrollTop - clientHeight
  }
  const lookAhead = () => {
    if (drawn < items.length) {
      if (belowSight() < reserve) setDrawn(drawn + step)
    } else if (nextWithin !== undefined && askedBehind.current !== items && belowSight() <= nextWithin) {
      // Only once for the same rows: otherwise a page that fails would be requested again with every scrolled
      // pixel. The owner can request it again with a pull.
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

/**
 * A block of rows, which is rendered again only when its own rows change. It is a class because
 * `shouldComponentUpdate` can skip the rendering before it costs anything.
 */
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

/** Renders the rows of a block. A separate component, so that a changed signal renders them again. */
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
 * Returns event handlers that detect a pull beyond the end of the list, for which web views have no event. A
 * scroll that reaches the end counts as a pull, and so does a swipe that begins at the end.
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
