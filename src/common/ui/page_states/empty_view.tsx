import { AssetImage } from '../../../assets/asset_image'
import { CommonSecureView } from './common_secure_view'
import './empty_view.css'
import './page_state.css'

interface EmptyViewModel {
  /** Path of the picture. */
  image: string
  message: string
  subMessage: string
}

/** What a list shows that has nothing to show. */
export function EmptyView({ image, message, subMessage }: EmptyViewModel) {
  return (
    <div class="page-state empty-view">
      <AssetImage path={image} width={60} />
      <p class="empty-view-message">{message}</p>
      <p class="empty-view-sub-message">{subMessage}</p>
      <CommonSecureView />
    </div>
  )
}
