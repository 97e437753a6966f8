import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../../../common/ui/colors'
import { FittedText } from '../../../common/ui/fitted_text'
import { ImageLoading } from '../../../common/ui/images/image_loading'
import { type SingleTransaction, statusTexts } from './single_transaction'
import { TakaWidget } from './taka_widget'
import './list_of_expenses.css'

interface ListOfExpensesProps {
  transaction: SingleTransaction
  onTap?: () => void
}

/** One entry of the book, as every list shows it. */
export function ListOfExpenses({ transaction, onTap }: ListOfExpensesProps) {
  const { iconUrl, title, subtitle, status, dateText, amountText, sign } = transaction
  return (
    <button type="button" class="list-of-expenses" onClick={onTap}>
      <ImageLoading url={iconUrl} placeholder="assets/images/dummy_list_icon.png" width={32} height={32} />
      <span class="list-of-expenses-what">
        <FittedText text={title} />
        {subtitle && <span class="list-of-expenses-note">{subtitle}</span>}
        {status && <span class={`list-of-expenses-status ${status}`}>{statusTexts[status]}</span>}
      </span>
      <span class="list-of-expenses-amount">
        <span class="list-of-expenses-date">{dateText}</span>
        {amountText && (
          <TakaWidget value={amountText} valueChild={<b>{shortened(amountText)}</b>} sign={sign} />
        )}
      </span>
      <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.grey3} />
    </button>
  )
}

const shortened = (amount: string) => (amount.length > 8 ? `${amount.slice(0, 8)}...` : amount)
