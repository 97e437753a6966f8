import { AssetImage } from '../../../assets/asset_image'
import './secure_badge.css'

/** Shows the words "safe and secure", for example below an empty list. */
export function SecureBadge() {
  return (
    <p class="secure-badge">
      <AssetImage path="assets/images/pos/ic_security.png" width={32} />
      <span class="secure-badge-text">নিরাপদ ও সুরক্ষিত</span>
    </p>
  )
}
