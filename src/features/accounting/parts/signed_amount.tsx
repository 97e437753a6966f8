import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../../../common/ui/colors'
import type { HeadBalance } from '../data/account_records'
import { amountText } from './bengali_texts'
import { TakaWidget } from './taka_widget'

/** What a head came to, at the end of its row. */
export function SignedAmount({ balance, root_account }: HeadBalance) {
  return (
    <>
      {balance !== undefined && (
        <TakaWidget
          value={amountText(balance)}
          sign={root_account === 'expense' ? 'minus' : 'plus'}
          alignment="end"
        />
      )}
      <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.primary} />
    </>
  )
}
