import { AssetImage } from '../../../assets/asset_image'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import './secure_strip.css'

/** Shows the note at the end of the payment pages that the owner's data is safe. */
export function SecureStrip() {
  return (
    <p class="secure-strip">
      <DashedBorder color="#3DB649" radius={5} dash={2} gap={2} />
      <AssetImage path="assets/images/paymentsystem/secure.svg" />
      নিরাপদ ও সুরক্ষিত
    </p>
  )
}
