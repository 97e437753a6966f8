import './proceed_button.css'

interface ProceedButtonProps {
  /** Only the colour: what a tap does is up to the page. */
  isReady?: boolean
  onClick: () => void
}

/** The foot of a page that stands between a product and the cart. */
export function ProceedButton({ isReady = true, onClick }: ProceedButtonProps) {
  return (
    <div class="proceed-button-bar">
      <button type="button" class={isReady ? 'proceed-button' : 'proceed-button waiting'} onClick={onClick}>
        এগিয়ে যান
      </button>
    </div>
  )
}
