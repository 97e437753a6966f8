import './text_button.css'

/** The way that few take, under the button for all others. */
export function TextButton({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="text-button" onClick={onClick}>
      {text}
    </button>
  )
}
