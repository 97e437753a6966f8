import { AssetImage } from '../../../assets/asset_image'
import { bookAmount } from '../../../common/formats/amounts'
import type { HeadBalance } from '../data/account_records'
import { TakaWidget } from './taka_widget'

/** Shows the total of a head at the end of its row. */
export function SignedAmount({ balance, root_account }: HeadBalance) {
  return (
    <>
      {balance !== undefined && (
        <TakaWidget
          value={bookAmount(balance)}
          sign={root_account === 'expense' ? 'minus' : 'plus'}
          alignment="end"
        />
      )}
      <AssetImage path="assets/icons/chevron_right.svg" color="var(--primary)" />
    </>
  )
}
