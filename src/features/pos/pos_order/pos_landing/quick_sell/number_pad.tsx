import type { ComponentChildren } from 'preact'
import './number_pad.css'
import { type QuickSellButton, quickSellButtons } from './quick_sell_button'

interface NumberPadProps {
  /** What stands on the key "+". */
  lastKey: ComponentChildren
  onPress: (button: QuickSellButton, key: HTMLElement) => void
}

/** The counter's keys; they fill what room there is. */
export function NumberPad({ lastKey, onPress }: NumberPadProps) {
  return (
    <div class="number-pad">
      {quickSellButtons.map(button => (
        <PadKey key={button.title} onPress={key => onPress(button, key)}>
          {button.title === '+' ? lastKey : button.title}
        </PadKey>
      ))}
    </div>
  )
}

interface PadKeyProps {
  onPress: (key: HTMLElement) => void
  children: ComponentChildren
}

/**
 * Listens to fingers rather than clicks: of two thumbs that touch the screen at the same time neither makes a click,
 * and the amount would lack a digit.
 */
function PadKey({ onPress, children }: PadKeyProps) {
  const lifted = (event: PointerEvent) => {
    const key = event.currentTarget as HTMLElement
    const under = document.elementFromPoint(event.clientX, event.clientY)
    if (event.button === 0 && key.contains(under)) onPress(key)
  }
  const clicked = (event: MouseEvent) => {
    const isByFinger = event.detail > 0
    if (!isByFinger) onPress(event.currentTarget as HTMLElement)
  }
  return (
    <button type="button" onPointerUp={lifted} onClick={clicked}>
      {children}
    </button>
  )
}
