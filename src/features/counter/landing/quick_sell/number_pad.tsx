import type { ComponentChildren } from 'preact'
import { useRef } from 'preact/hooks'
import './number_pad.css'
import { type QuickSellButton, quickSellButtons } from './quick_sell_button'

interface NumberPadProps {
  /** The content of the "+" key. */
  lastKey: ComponentChildren
  onPress: (button: QuickSellButton, key: HTMLElement) => void
}

interface Press {
  finger: number
  key: HTMLElement
  button: QuickSellButton
}

/**
 * Shows a number pad that fills the available space. Uses pointer events, since overlapping presses of two
 * thumbs cause no click event. A key counts when its finger is lifted, or earlier if the next key is pressed
 * first, so that the digits keep their order. Swipes over the pad are ignored.
 */
export function NumberPad({ lastKey, onPress }: NumberPadProps) {
  const pressed = useRef<Press | undefined>(undefined)
  const release = () => {
    if (pressed.current) onPress(pressed.current.button, pressed.current.key)
    pressed.current = undefined
  }
  const lifted = ({ pointerId, clientX, clientY }: PointerEvent) => {
    if (pointerId !== pressed.current?.finger) return
    if (pressed.current.key.contains(document.elementFromPoint(clientX, clientY))) release()
    else pressed.current = undefined
  }
  const cancelled = ({ pointerId }: PointerEvent) => {
    if (pointerId === pressed.current?.finger) pressed.current = undefined
  }
  return (
    <div class="number-pad" onPointerUp={lifted} onPointerCancel={cancelled}>
      {quickSellButtons.map(button => (
        <button
          type="button"
          key={button.title}
          onPointerDown={event => {
            release()
            event.currentTarget.setPointerCapture(event.pointerId)
            pressed.current = { finger: event.pointerId, key: event.currentTarget, button }
          }}
          onClick={event => {
            const isByFinger = event.detail > 0
            if (!isByFinger) onPress(button, event.currentTarget)
          }}
        >
          {button.title === '+' ? lastKey : button.title}
        </button>
      ))}
    </div>
  )
}
