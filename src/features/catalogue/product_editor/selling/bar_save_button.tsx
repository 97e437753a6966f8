import './bar_save_button.css'

interface BarSaveButtonProps {
  /** Only the colour: a grey button still calls its action. */
  isEnabled?: boolean
  onClick: () => void
}

/** Saves from the bar, where the keyboard never covers it. */
export function BarSaveButton({ isEnabled = true, onClick }: BarSaveButtonProps) {
  return (
    <button type="button" class={`green-button ${isEnabled ? '' : 'idle'} bar-save-button`} onClick={onClick}>
      সেভ করুন
    </button>
  )
}
