import type { Picture } from '../../../platform/pictures'
import { IconButton } from '../buttons/icon_button'
import { NetworkImage } from '../images/network_image'
import { PicturePreview } from '../images/picture_preview'
import { Labels } from '../labels'
import './picture_tile.css'

interface PictureTileProps {
  /** A picture that was just picked, or the address of a stored one. */
  picture: Picture | string
  onRemove: () => void
}

/**
 * Shows one of several pictures of a form. A cross at its corner removes it; the touch area of the cross
 * extends 20 px beyond the tile.
 */
export function PictureTile({ picture, onRemove }: PictureTileProps) {
  return (
    <span class="picture-tile">
      {typeof picture === 'string' ? (
        <NetworkImage url={picture} width="100%" height="100%" />
      ) : (
        <PicturePreview picture={picture} />
      )}
      <IconButton path="assets/images/cross_icon.svg" label={Labels.remove} onClick={onRemove} />
    </span>
  )
}
