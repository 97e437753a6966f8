import { AssetImage } from '../../../assets/asset_image'
import { FittedText } from '../../../common/ui/fitted_text'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { type EntryLine, statusTexts } from './entry_line'
import { TakaWidget } from './taka_widget'
import './entry_row.css'

interface EntryRowProps {
  line: EntryLine
  onTap?: () => void
}

/** Shows an entry of the books as a list row. */
export function EntryRow({ line, onTap }: EntryRowProps) {
  const { iconUrl, title, subtitle, status, dateText, amountText, sign } = line
  return (
    <button type="button" class="link-row entry-row" onClick={onTap}>
      <NetworkImage url={iconUrl} placeholder="assets/images/dummy_list_icon.png" width={32} height={32} />
      <span class="entry-row-text">
        <span class="entry-row-what">
          <FittedText text={title} />
          {subtitle && <span class="entry-row-note">{subtitle}</span>}
          {status && <span class={`entry-row-status ${status}`}>{statusTexts[status]}</span>}
        </span>
        <span class="entry-row-amount">
          <span class="entry-row-date">{dateText}</span>
          {amountText && <TakaWidget value={amountText} valueChild={<b>{amountText}</b>} sign={sign} />}
        </span>
      </span>
      <AssetImage path="assets/icons/chevron_right.svg" />
    </button>
  )
}
