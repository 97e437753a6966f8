import type { Picture } from '../../../platform/pictures'
import { IconButton } from '../buttons/icon_button'
import { NetworkImage } from '../images/network_image'
import { PicturePreview } from '../images/picture_preview'
import { Spoken } from '../spoken'
import './picture_tile.css'

interface PictureTileProps {
  /** One that was just picked, or the address of one that the back-end has. */
  picture: Picture | string
  onRemove: () => void
}

/** One picture of a form. The cross at its corner takes it out; beside and above the tile there is room for a thumb. */
export function PictureTile({ picture, onRemove }: PictureTileProps) {
  return (
    <span class="picture-tile">
      {typeof picture === 'string' ? (
        <NetworkImage url={picture} width="100%" height="100%" />
      ) : (
        <PicturePreview picture={picture} />
      )}
      <IconButton path="assets/images/cross_icon.svg" label={Spoken.remove} onClick={onRemove} />
    </span>
  )
}
