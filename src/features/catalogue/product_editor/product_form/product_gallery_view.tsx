import { AssetImage } from '../../../../assets/asset_image'
import { PictureTile } from '../../../../common/ui/form/picture_tile'
import { Labels } from '../../../../common/ui/labels'
import type { PicturesState } from './pictures_state'
import './product_gallery_view.css'

export function ProductGalleryView({ pictures }: { pictures: PicturesState }) {
  return (
    <div class="product-gallery">
      <p>গ্যালারি (সর্বোচ্চ ৫ টি)</p>
      <div class="product-gallery-strip">
        <button type="button" aria-label={Labels.addPicture} onClick={pictures.addToGallery}>
          <AssetImage path="assets/images/add_to_gallery.svg" width={64} />
        </button>
        {pictures.gallery.value.map(image => (
          <PictureTile
            key={image}
            picture={image.link ?? image.file ?? ''}
            onRemove={() => pictures.removeFromGallery(image)}
          />
        ))}
      </div>
    </div>
  )
}
