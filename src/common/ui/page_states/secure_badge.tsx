import { AssetImage } from '../../../assets/asset_image'
import './secure_badge.css'

/** The promise under every empty state. */
export function SecureBadge() {
  return (
    <p class="secure-badge">
      <AssetImage path="assets/images/pos/ic_security.png" width={32} />
      <span class="secure-badge-text">নিরাপদ ও সুরক্ষিত</span>
    </p>
  )
}
