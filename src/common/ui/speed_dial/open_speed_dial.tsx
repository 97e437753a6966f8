import { useEffect, useLayoutEffect, useState } from 'preact/hooks'
import type { Handle } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { onLongPress, SpeedDialButton } from './speed_dial_button'

interface SpeedDialItem {
  label: string
  /** Path of its icon. */
  icon: string
  onClick: () => void
}

export interface SpeedDialProps {
  /** The nearest to the main button first. */
  items: readonly SpeedDialItem[]
  /** Height of the main button, and of the round ones. */
  size: number
  label: string
  /** Milliseconds that a dial without items would take to open; each of them adds a fifth. */
  animationSpeed?: number
}

interface OpenSpeedDialProps extends SpeedDialProps {
  /** Where the page's own button stands, which this one covers. */
  corner: { right: string; bottom: string }
  page: Handle
}

/** The actions of a speed dial over the dimmed page. The back key folds them in. */
export function OpenSpeedDial({ corner, page, ...dial }: OpenSpeedDialProps) {
  const { items, size, animationSpeed = 150 } = dial
  const duration = animationSpeed + items.length * Math.round(animationSpeed / 5)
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
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the button folds it in too */}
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
  /** The part of the dial's opening in which its button grows: all start together. */
  share: number
  onChoose: (item: SpeedDialItem) => void
  onFold: () => void
}

/** A round button with its label beside it. Pressing the label for long folds the dial in; a tap on it does nothing. */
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
