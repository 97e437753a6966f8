import { AssetImage } from '../../../../assets/asset_image'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { Labels } from '../../../../common/ui/labels'
import { ProgressCircle } from '../../../../common/ui/progress_circle'
import type { GalleryPicture } from '../../data/product_detail'
import './product_image_gallery_list.css'

interface ProductImageGalleryListProps {
  gallery: readonly GalleryPicture[]
  selected: GalleryPicture
  onImageTap: (image: GalleryPicture) => void
}

/** Shows the pictures of a product in a row that scrolls sideways. */
export function ProductImageGalleryList({ gallery, selected, onImageTap }: ProductImageGalleryListProps) {
  return (
    <div class="product-image-gallery-list">
      {gallery.map((image, index) => (
        <button
          key={image.id}
          type="button"
          aria-pressed={image === selected}
          aria-label={`${Labels.picture} ${index + 1}`}
          onClick={() => onImageTap(image)}
        >
          <NetworkImage
            url={image.imageLink}
            width="100%"
            height="100%"
            loading={<ProgressCircle />}
            failed={<AssetImage path="assets/icons/error.svg" />}
          />
        </button>
      ))}
    </div>
  )
}
