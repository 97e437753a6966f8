import { CustomButton } from './custom_button'
import './foot_button.css'

/** The one wide button under a page on which something is chosen. Every tap counts. */
export function FootButton({ label, onClick }: { label: string; onClick: () => void }) {
  return (
    <div class="foot-button">
      <CustomButton text={label} onClick={onClick} />
    </div>
  )
}
