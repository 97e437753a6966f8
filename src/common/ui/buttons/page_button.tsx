import { Button } from './button'
import { ButtonBar } from './button_bar'

interface PageButtonProps {
  label: string
  /** Only the colour: a grey button still calls its action, which decides for itself. */
  enabled?: boolean
  onClick: () => void
}

/**
 * The bar under a form or a cart, with one wide button. Every tap counts: the corrected one may soon follow the one that
 * was refused. What mustn't happen twice is a `OneChange`.
 */
export function PageButton({ label, enabled = true, onClick }: PageButtonProps) {
  return (
    <ButtonBar>
      <Button text={label} isIdle={!enabled} onClick={onClick} />
    </ButtonBar>
  )
}
