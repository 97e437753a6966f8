import { AssetImage } from '../../../assets/asset_image'

interface SpeedDialButtonProps {
  label: string
  /** The height in pixels. */
  size: number
  isOpen: boolean
  onPress: (event: MouseEvent) => void
}

/** Shows the main button of a speed dial. While the dial is open, a second main button covers the first. */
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

/** Returns a handler for `contextmenu`, the event that phones send for a long press. */
export function onLongPress(action: (event: MouseEvent) => void) {
  return (event: MouseEvent) => {
    event.preventDefault()
    action(event)
  }
}
