import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../colors'

export interface SpeedDialChild {
  label: string
  /** Path of its icon. */
  icon: string
  onClick: () => void
}

interface AnimatedChildProps extends SpeedDialChild {
  isOpen: boolean
  /** The part of the dial's opening in which this button grows: all start together. */
  share: number
  onToggle: () => void
}

/** A round button with its label beside it. Pressing the label for long closes the dial; a tap on it does nothing. */
export function AnimatedChild({ label, icon, onClick, isOpen, share, onToggle }: AnimatedChildProps) {
  const tapped = () => {
    onClick()
    onToggle()
  }
  return (
    <div class="zavik-speed-dial-child" inert={!isOpen} style={{ '--share': share }}>
      <span class="zavik-speed-dial-label" aria-hidden="true" onContextMenu={onLongPress(onToggle)}>
        {label}
      </span>
      <button type="button" class="zavik-speed-dial-child-button" aria-label={label} onClick={tapped}>
        <AssetImage path={icon} color={ColorUtils.white} />
      </button>
    </div>
  )
}

/** Phones report a long press as the wish for a menu. */
export function onLongPress(action: () => void) {
  return (event: MouseEvent) => {
    event.preventDefault()
    action()
  }
}
