import { AssetImage } from '../../../assets/asset_image'

interface SpeedDialButtonProps {
  label: string
  /** Its height. */
  size: number
  isOpen: boolean
  onPress: (event: MouseEvent) => void
}

/** The main button of a speed dial: on the page, and once more over it while the dial is open. */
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
