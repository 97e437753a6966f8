import { AssetImage } from '../../../../assets/asset_image'
import { ImageValidity } from '../../../../common/host/image_validity'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { ImageLoading } from '../../../../common/ui/images/image_loading'
import { PicturePreview } from '../../../../common/ui/images/picture_preview'
import type { PicturesState } from './pictures_state'
import './product_image_view.css'

/** The product's main picture, to be picked or replaced. */
export function ProductImageView({ pictures }: { pictures: PicturesState }) {
  const { thumbUrl, pickThumb } = pictures
  const file = pictures.thumbFile.value
  const isShown = ImageValidity.hasActualImageFile(file)
  return (
    <div class="product-image">
      <p>পণ্যের ছবি</p>
      <div class="product-image-box">
        <button
          type="button"
          class={isShown ? 'product-image-tile picked' : 'product-image-tile'}
          aria-label="পণ্যের ছবি"
          onClick={pickThumb}
        >
          {isShown && file ? (
            <PicturePreview picture={file} />
          ) : thumbUrl ? (
            <ImageLoading url={thumbUrl} width="100%" height="100%" />
          ) : (
            <AssetImage path="assets/images/add_image.svg" width="100%" height="100%" />
          )}
        </button>
        {(file || thumbUrl) && (
          <IconButton
            path="assets/images/edit_image.svg"
            size={48}
            label="Change picture"
            onClick={pickThumb}
          />
        )}
      </div>
    </div>
  )
}
