import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import { bookAmount } from '../../../common/formats/amounts'
import { FittedText } from '../../../common/ui/fitted_text'
import { TakaWidget } from '../parts/taka_widget'
import './amount_block.css'

interface AmountBlockProps {
  label: string
  /** Undefined if the back-end has sent no amount. Nothing is shown in its place. */
  amount?: number | undefined
  color?: string
  icon?: ComponentChildren
  /** True while a grey bar is shown in place of the amount. */
  isLoading?: boolean
  onClick: () => void
}

/** Shows a button with a label and an amount. Without an icon, it is wide and its text is centred. */
export function AmountBlock({ label, amount, color, icon, isLoading = false, onClick }: AmountBlockProps) {
  const text = bookAmount(amount)
  const figure = text.replace('-', '')
  return (
    <button
      type="button"
      class={`amount-block ${icon ? '' : 'wide'} ${isLoading ? 'list-shimmer' : ''}`}
      style={{ background: color }}
      aria-busy={isLoading}
      onClick={onClick}
    >
      {icon}
      <span class="amount-block-text">
        <FittedText text={label} />
        {isLoading && <i class="amount-block-bar" />}
        {text && (
          <TakaWidget
            value={text}
            valueChild={
              <b class="amount-block-figure">{icon ? <FittedText text={figure} smallest={0.5} /> : figure}</b>
            }
            alignment={icon ? 'start' : 'center'}
          />
        )}
      </span>
      <AssetImage path="assets/icons/chevron_right.svg" width={20} />
    </button>
  )
}
