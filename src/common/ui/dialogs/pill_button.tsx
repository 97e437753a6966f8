import './pill_button.css'

interface PillButtonProps {
  text: string
  /** Sets the font size and the spacing, which differ between the dialogs. */
  size: 'small' | 'medium' | 'large'
  onClick: () => void
}

/** Shows the green button with a shadow that the utility dialogs have. */
export function PillButton({ text, size, onClick }: PillButtonProps) {
  return (
    <button type="button" class={`green-button pill-button ${size}`} onClick={onClick}>
      {text}
    </button>
  )
}
