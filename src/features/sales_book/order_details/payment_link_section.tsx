import { AssetImage } from '../../../assets/asset_image'
import { shareText } from '../../../platform/share'
import type { PaymentLink } from '../../counter/orders/order_detail'
import { TwoActions } from './two_actions'

interface PaymentLinkProps {
  link: PaymentLink | undefined
  onSwitch: (link: PaymentLink, status: 'active' | 'inactive') => void
}

/** Shows the link with which the customer can pay the due. */
export function PaymentLinkSection({ link, onSwitch }: PaymentLinkProps) {
  if (!link) return null
  const isActive = link.status === 'active'
  return (
    <section>
      <h2>Digital Collection লিঙ্ক</h2>
      <p class="order-details-row">
        <AssetImage path="assets/images/pos/pos_ic_link.png" />
        Due- Payment link
        <span class={isActive ? 'order-details-link active' : 'order-details-link'}>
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
