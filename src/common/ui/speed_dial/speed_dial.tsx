import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { OpenSpeedDial, type SpeedDialItem } from './open_speed_dial'
import './speed_dial.css'

export interface SpeedDialProps {
  /** The nearest to the main button first. */
  items: readonly SpeedDialItem[]
  /** Height of the main button, and of the round ones. */
  size: number
  label: string
  /** Milliseconds that a dial without items would take to open; each of them adds a fifth. */
  animationSpeed?: number
}

/** A wide floating button in the corner of a page, from which one small button unfolds for each action. */
export function SpeedDial(dial: SpeedDialProps) {
  const open = ({ currentTarget }: MouseEvent) => {
    if (dial.items.length === 0) return
    const { right, bottom } = (currentTarget as Element).getBoundingClientRect()
    const corner = { right: `${innerWidth - right}px`, bottom: `${innerHeight - bottom}px` }
    pageStack.openDialog(page => <OpenSpeedDial {...dial} corner={corner} page={page} />, {
      class: 'speed-dial',
      label: dial.label.trim(),
    })
  }
  return (
    <div class="speed-dial-corner">
      <SpeedDialButton {...dial} isOpen={false} onPress={open} />
    </div>
  )
}

interface SpeedDialButtonProps extends SpeedDialProps {
  isOpen: boolean
  onPress: (event: MouseEvent) => void
}

export function SpeedDialButton({ label, size, isOpen, onPress }: SpeedDialButtonProps) {
  return (
    <button
      type="button"
      class="speed-dial-main"
      style={{ '--dial-size': `${size}px` }}
      aria-expanded={isOpen}
      onClick={onPress}
      onContextMenu={onLongPress(onPress)}
    >
      <span class="speed-dial-main-icon">
        <AssetImage path="assets/icons/add_circle.svg" width={17.5} color="#fff" />
      </span>
      <span class="speed-dial-main-label">{label}</span>
    </button>
  )
}

/** Phones report a long press as the wish for a menu. */
export function onLongPress(action: (event: MouseEvent) => void) {
  return (event: MouseEvent) => {
    event.preventDefault()
    action(event)
  }
}
