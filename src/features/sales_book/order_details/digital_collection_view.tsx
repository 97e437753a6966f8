import { AssetImage } from '../../../assets/asset_image'
import { shareText } from '../../../platform/share'
import type { PaymentLink } from '../../counter/orders/order_detail'
import { TwoActions } from './two_actions'

interface DigitalCollectionProps {
  link: PaymentLink | undefined
  onSwitch: (link: PaymentLink, status: 'active' | 'inactive') => void
}

/** The link by which the customer can pay his due. */
export function DigitalCollectionView({ link, onSwitch }: DigitalCollectionProps) {
  if (!link) return null
  const isActive = link.status === 'active'
  return (
    <section>
      <h2>Digital Collection লিঙ্ক</h2>
      <p class="pos-order-details-row">
        <AssetImage path="assets/images/pos/pos_ic_link.png" />
        Due- Payment link
        <span class={isActive ? 'pos-order-details-link active' : 'pos-order-details-link'}>
          {isActive ? 'সক্রিয়' : 'নিষ্ক্রিয়'}
        </span>
      </p>
      <TwoActions
        left={{
          label: 'শেয়ার করুন',
          icon: 'assets/images/pos/menu_share_green.png',
          onClick: () => link.link && shareText(link.link),
        }}
        right={{
          label: isActive ? 'নিষ্ক্রিয় করুন' : 'সক্রিয় করুন',
          icon: 'assets/images/pos/pos_ic_settings_green.png',
          color: isActive ? 'var(--red-dc)' : 'var(--primary)',
          onClick: () => onSwitch(link, isActive ? 'inactive' : 'active'),
        }}
      />
    </section>
  )
}
