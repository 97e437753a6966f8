import './text_button.css'

/** Shows a button without a background, for the less usual choice below the main button. */
export function TextButton({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="text-button" onClick={onClick}>
      {text}
    </button>
  )
}
