import { AssetImage } from '../../../assets/asset_image'
import { SecureBadge } from './secure_badge'
import './empty_view.css'
import './page_state.css'

interface EmptyViewModel {
  /** Path of the picture. */
  image: string
  message: string
  subMessage: string
}

/** Shows that a list is empty. */
export function EmptyView({ image, message, subMessage }: EmptyViewModel) {
  return (
    <div class="page-state empty-view">
      <AssetImage path={image} width={60} />
      <p class="empty-view-message">{message}</p>
      <p class="empty-view-sub-message">{subMessage}</p>
      <SecureBadge />
    </div>
  )
}
