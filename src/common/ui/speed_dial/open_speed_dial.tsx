import { useEffect, useLayoutEffect, useState } from 'preact/hooks'
import type { Handle } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { onLongPress, SpeedDialButton } from './speed_dial_button'

interface SpeedDialItem {
  label: string
  /** Path of the icon. */
  icon: string
  onClick: () => void
}

export interface SpeedDialProps {
  /** The first item is the nearest to the main button. */
  items: readonly SpeedDialItem[]
  /** The height of the main button and of the round ones, in pixels. */
  size: number
  label: string
  /** Milliseconds to open a dial without items. Each item adds a fifth. */
  openingTime?: number
}

interface OpenSpeedDialProps extends SpeedDialProps {
  /** The position of the page's own button, which the dial's button covers. */
  corner: { right: string; bottom: string }
  page: Handle
}

/** Shows the actions of a speed dial over the dimmed page. The back key closes the dial. */
export function OpenSpeedDial({ corner, page, ...dial }: OpenSpeedDialProps) {
  const { items, size, openingTime = 150 } = dial
  const duration = openingTime + items.length * Math.round(openingTime / 5)
  const [isOpen, setOpen] = useState(false)
  const fold = () => {
    setOpen(false)
    setTimeout(page.close, duration)
  }
  useLayoutEffect(() => {
    page.onBack = fold
  }, [])
  useEffect(() => setOpen(true), [])
  const choose = (item: SpeedDialItem) => {
    page.close()
    item.onClick()
  }
  const style = { ...corner, '--dial-size': `${size}px`, '--dial-time': `${duration}ms` }
  return (
    <div class={`speed-dial-unfolded ${isOpen ? 'open' : ''}`} style={style}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the button closes it too */}
      <div class="speed-dial-shade" onClick={fold} />
      {items.toReversed().map((item, index) => (
        <Action
          key={item.label}
          item={item}
          share={(items.length - index) / items.length}
          onChoose={choose}
          onFold={fold}
        />
      ))}
      <SpeedDialButton {...dial} isOpen onPress={fold} />
    </div>
  )
}

interface ActionProps {
  item: SpeedDialItem
  /** The part of the opening time in which this button grows, from 0 to 1. All buttons start together. */
  share: number
  onChoose: (item: SpeedDialItem) => void
  onFold: () => void
}

/** Shows a round button and its label. A tap on the label does nothing; a long press closes the dial. */
function Action({ item, share, onChoose, onFold }: ActionProps) {
  return (
    <div class="speed-dial-action" style={{ '--share': share }}>
      <span class="speed-dial-label" aria-hidden="true" onContextMenu={onLongPress(onFold)}>
        {item.label}
      </span>
      <button
        type="button"
        class="speed-dial-action-button"
        aria-label={item.label}
        onClick={() => onChoose(item)}
      >
        <AssetImage path={item.icon} color="#fff" />
      </button>
    </div>
  )
}
