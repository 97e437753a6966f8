import './bar_save_button.css'

interface BarSaveButtonProps {
  /** Only sets the colour. A grey button still calls `onClick`. */
  isEnabled?: boolean
  onClick: () => void
}

/** Shows a save button in the title bar, where the keyboard never covers it. */
export function BarSaveButton({ isEnabled = true, onClick }: BarSaveButtonProps) {
  return (
    <button type="button" class={`green-button ${isEnabled ? '' : 'idle'} bar-save-button`} onClick={onClick}>
      সেভ করুন
    </button>
  )
}
