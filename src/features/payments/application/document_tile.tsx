import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import type { DocumentState } from './document_state'
import './document_tile.css'

/** Shows a document that the owner photographs. A picture that was sent before can be replaced. */
export function DocumentTile({ document }: { document: DocumentState }) {
  const { label, data } = document.item
  const picture = document.picture.value
  const icon = !picture && data === '' ? 'camera' : 'edit'
  return (
    <button
      type="button"
      class={`white-card document-tile ${picture ? 'picked' : ''}`}
      onClick={document.pick}
    >
      <span class="document-tile-picture">
        {picture ? <PicturePreview picture={picture} /> : data && <StoredPicture address={data} />}
      </span>
      <span class="document-tile-label">{label}</span>
      <AssetImage path={icons[icon]} />
    </button>
  )
}

const icons = {
  camera: 'assets/images/paymentsystem/camera.svg',
  edit: 'assets/images/paymentsystem/edit.svg',
}

function StoredPicture({ address }: { address: string }) {
  return <NetworkImage url={address} placeholder="assets/images/empty_box.png" width="100%" height="100%" />
}
