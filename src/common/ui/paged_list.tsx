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
  nextWithin?: number
  class?: string
}

type DrawRow<Item> = (item: Item, before: Item | undefined) => ComponentChildren

/** So many rows are added at a time: few enough for a cheap phone between two frames. */
const step = 3
/** Pixels below what is in sight where rows are drawn, so that a quick flick finds them there. */
const reserve = 1500

/** The rows of a paged list, of any height. Another load is read from the top. */
export function PagedList<Item, Filter>(props: PagedListProps<Item, Filter>) {
  return <Rows key={props.of.value.value?.load} {...props} />
}

function Rows<Item, Filter>({
  of: list,
  children,
  nextWithin,
  class: look = '',
}: PagedListProps<Item, Filter>) {
  const { items } = list
  const scroller = useRef<HTMLDivElement>(null)
  const [drawn, setDrawn] = useState(Math.ceil(innerHeight / 72))
  const askedBehind = useRef<readonly Item[] | undefined>(undefined)
  const touch = useRef({ y: 0, isAtEnd: false })

  const belowSight = () => {
    const { scrollHeight, scrollTop, clientHeight } = scroller.current!
    return scrollHeight - scrollTop - clientHeight
  }
  const isAtEnd = () => drawn >= items.length && belowSight() < 2

  const lookAhead = () => {
    if (drawn < items.length) {
      if (belowSight() < reserve) setDrawn(drawn + step)
    } else if (nextWithin !== undefined && askedBehind.current !== items && belowSight() <= nextWithin) {
      // Once: a page that fails or is empty is asked for again by a pull, not by each pixel.
      askedBehind.current = items
      void list.loadNext()
    }
  }
  useEffect(lookAhead, [items, drawn])

  // A web view tells of no pull beyond the end. A scroll that runs into it counts as one, and a thumb that pushes there.
  const endScroll = () => {
    if (isAtEnd()) void list.loadNext()
  }
  const beginTouch = ({ touches }: TouchEvent) => {
    touch.current = { y: touches[0]!.clientY, isAtEnd: isAtEnd() }
  }
  const endTouch = ({ changedTouches }: TouchEvent) => {
    const isPull = touch.current.isAtEnd && touch.current.y - changedTouches[0]!.clientY > 20
    if (isPull) void list.loadNext()
  }

  return (
    <div
      ref={scroller}
      class={`paged-list ${look}`}
      aria-busy={list.isLoadingNext.value}
      onScroll={lookAhead}
      onScrollEnd={endScroll}
      onTouchStart={beginTouch}
      onTouchEnd={endTouch}
    >
      <ul>
        {items.slice(0, drawn).map((item, index) => (
          <Row
            key={list.options.keyOf(item) ?? index}
            item={item}
            before={items[index - 1]}
            draw={children}
          />
        ))}
      </ul>
      <div class="paged-list-end">{list.isLoadingNext.value && <ProgressCircle size={28} />}</div>
    </div>
  )
}

interface RowProps<Item> {
  item: Item
  before: Item | undefined
  draw: DrawRow<Item>
}

/** Stays as it is when others join it. */
class Row<Item> extends Component<RowProps<Item>> {
  override shouldComponentUpdate({ item, before }: RowProps<Item>) {
    return item !== this.props.item || before !== this.props.before
  }

  override render() {
    return (
      <li>
        <Drawn {...this.props} />
      </li>
    )
  }
}

/** A component of its own, so that a signal in a row draws that row. */
function Drawn<Item>({ item, before, draw }: RowProps<Item>) {
  return <>{draw(item, before)}</>
}
