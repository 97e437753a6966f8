import { AssetImage } from '../../../assets/asset_image'
import './configure_card.css'

interface ConfigureCardProps {
  /** Says who needs the link. */
  text: string
  link: string
  onClick: () => void
}

/** Links to the credentials of the owner's account at a gateway. */
export function ConfigureCard({ text, link, onClick }: ConfigureCardProps) {
  return (
    <div class="configure-card">
      <AssetImage path="assets/images/paymentsystem/payment_gateway_setup.svg" width={40} />
      <div>
        <p>{text}</p>
        <button type="button" onClick={onClick}>
          {link}
          <AssetImage path="assets/images/paymentsystem/arrow_right_go.svg" width={16} />
        </button>
      </div>
    </div>
  )
}
