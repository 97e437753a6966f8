import { AssetImage } from '../../../assets/asset_image'
import './info_card.css'

/** Links to information about the payment services. */
export function InfoCard({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="white-card link-row info-card" onClick={onClick}>
      <AssetImage path="assets/images/pos/store_settings_dashboard_faq.svg" width={32} />
      <span>{text}</span>
      <AssetImage path="assets/icons/chevron_right.svg" color="var(--primary)" />
    </button>
  )
}
