import { PictureSlot } from '../../../../common/ui/form/picture_slot'
import type { PicturesState } from './pictures_state'
import './product_image_view.css'

/** Shows the product's main picture. A tap picks or replaces it. */
export function ProductImageView({ pictures }: { pictures: PicturesState }) {
  return (
    <div class="product-image-view">
      <p>পণ্যের ছবি</p>
      <PictureSlot
        label="পণ্যের ছবি"
        controller={pictures.thumbFile}
        url={pictures.thumbUrl.value}
        marksAnyFile
      />
    </div>
  )
}
