import { useState } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../colors'
import { AnimatedChild, onLongPress, type SpeedDialChild } from './animated_child'
import './zavik_speed_dial.css'

type SpeedDialOrientation = 'Up' | 'Down'

interface ZavikSpeedDialProps {
  /** The nearest to the main button first. */
  items: SpeedDialChild[]
  /** Height of the main button, and of the round ones. */
  size: number
  label: string
  openLabel?: string
  /** Milliseconds that a dial without buttons would take to open; each button adds a fifth. */
  animationSpeed?: number
  orientation?: SpeedDialOrientation
}

/** A wide floating button in the corner of a page, which unfolds one small button for each action. */
export function ZavikSpeedDial({
  items,
  size,
  label,
  openLabel = label,
  animationSpeed = 150,
  orientation = 'Up',
}: ZavikSpeedDialProps) {
  const [isOpen, setOpen] = useState(false)
  const toggle = () => setOpen(items.length > 0 && !isOpen)
  const style = {
    '--dial-size': `${size}px`,
    '--dial-speed': `${animationSpeed}ms`,
    '--dial-time': `${animationSpeed + items.length * Math.round(animationSpeed / 5)}ms`,
  }
  return (
    <div class={`zavik-speed-dial ${orientation} ${isOpen ? 'open' : 'closed'}`} style={style}>
      {items.length > 0 && <BackgroundOverlay onClick={toggle} />}
      {items.map((item, index) => (
        <AnimatedChild
          key={item.label}
          {...item}
          isOpen={isOpen}
          share={(index + 1) / items.length}
          onToggle={toggle}
        />
      ))}
      <AnimatedFloatingButton label={isOpen ? openLabel : label} isOpen={isOpen} onToggle={toggle} />
    </div>
  )
}

/** Dims the page. Closing is also offered by the main button, so the overlay is nothing for a keyboard. */
function BackgroundOverlay({ onClick }: { onClick: () => void }) {
  // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: see above
  return <div class="zavik-speed-dial-overlay" onClick={onClick} />
}

interface AnimatedFloatingButtonProps {
  label: string
  isOpen: boolean
  onToggle: () => void
}

function AnimatedFloatingButton({ label, isOpen, onToggle }: AnimatedFloatingButtonProps) {
  return (
    <button
      type="button"
      class="zavik-speed-dial-main"
      aria-expanded={isOpen}
      onClick={onToggle}
      onContextMenu={onLongPress(onToggle)}
    >
      <span class="zavik-speed-dial-main-icon">
        <AssetImage path="assets/icons/add_circle.svg" width={17.5} color={ColorUtils.white} />
      </span>
      <span key={label} class="zavik-speed-dial-main-label">
        {label}
      </span>
    </button>
  )
}
