import { AssetImage } from '../../../assets/asset_image'
import './no_internet_view.css'
import './page_state.css'
import { TryAgainButton } from './try_again_view'

export function NoInternetView({ onRetry }: { onRetry: () => void }) {
  return (
    <div class="page-state no-internet" role="alert">
      <AssetImage path="assets/images/no_internet.png" width={140} />
      <h2 class="no-internet-title">ইন্টারনেট সংযোগ নেই!</h2>
      <p class="no-internet-text">ইন্টারনেট সংযোগ নিশ্চিত করার পর আবার চেষ্টা করুন।</p>
      <TryAgainButton onRetry={onRetry} />
    </div>
  )
}
