import { AssetImage } from '../../../assets/asset_image'
import './common_secure_view.css'

/** The promise under every empty state. */
export function CommonSecureView() {
  return (
    <p class="common-secure">
      <AssetImage path="assets/images/pos/ic_security.png" width={32} />
      <span class="common-secure-text">নিরাপদ ও সুরক্ষিত</span>
    </p>
  )
}
