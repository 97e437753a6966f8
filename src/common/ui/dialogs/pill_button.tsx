import './pill_button.css'

interface PillButtonProps {
  text: string
  /** Sizes of the text and of the space above and below it differ from dialog to dialog. */
  size: 'small' | 'medium' | 'large'
  onClick: () => void
}

/** The raised green button of the utility dialogs. */
export function PillButton({ text, size, onClick }: PillButtonProps) {
  return (
    <button type="button" class={`green-button pill-button ${size}`} onClick={onClick}>
      {text}
    </button>
  )
}
