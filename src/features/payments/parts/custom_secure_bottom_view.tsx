import { AssetImage } from '../../../assets/asset_image'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import './custom_secure_bottom_view.css'

/** Tells under the payment pages that their data is safe. */
export function CustomSecureBottomView() {
  return (
    <p class="custom-secure-bottom">
      <DashedBorder color="#3DB649" radius={5} dash={2} gap={2} />
      <AssetImage path="assets/images/paymentsystem/secure.svg" />
      নিরাপদ ও সুরক্ষিত
    </p>
  )
}
