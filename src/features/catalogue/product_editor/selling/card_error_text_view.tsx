import './card_error_text_view.css'

/** Says under a card what is missing in it. */
export function CardErrorTextView({ text }: { text: string }) {
  return (
    <p class="card-error-text" role="alert">
      {text}
    </p>
  )
}
