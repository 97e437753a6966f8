import { Button } from './button'
import { ButtonBar } from './button_bar'

interface PageButtonProps {
  label: string
  /** False for a grey button. It still calls `onClick`, which decides what happens. */
  enabled?: boolean
  onClick: () => void
}

/**
 * Shows the bar below a form or a cart, with one wide button. Every tap calls `onClick`, because the owner
 * may correct a mistake and tap again at once. Use `OneChange` for an action that must not run twice.
 */
export function PageButton({ label, enabled = true, onClick }: PageButtonProps) {
  return (
    <ButtonBar>
      <Button text={label} isIdle={!enabled} onClick={onClick} />
    </ButtonBar>
  )
}
