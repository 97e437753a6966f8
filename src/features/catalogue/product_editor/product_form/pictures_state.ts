import { signal } from '@preact/signals'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { Picture } from '../../../../platform/pictures'

/** A stored picture has an id and a link; a picture that was just picked has a file. */
interface ProductGalleryImage {
  id?: number
  link?: string
  file?: Picture
}

const mostImages = 5

export class PicturesState {
  /** The new main picture. Undefined until one is picked. */
  readonly thumbFile = signal<Picture | undefined>(undefined)
  /** The address of the stored main picture. */
  readonly thumbUrl = signal<string | undefined>(undefined)
  readonly gallery = signal<readonly ProductGalleryImage[]>([])
  readonly deletedImageIds: number[] = []

  addToGallery = async () => {
    if (this.#isGalleryFull()) return
    const file = await new PlatformConnection().selectImage()
    if (file && !this.#isGalleryFull()) this.gallery.value = [...this.gallery.value, { file }]
  }

  removeFromGallery = (image: ProductGalleryImage) => {
    if (image.link !== undefined && image.id !== undefined) this.deletedImageIds.push(image.id)
    this.gallery.value = this.gallery.value.filter(other => other !== image)
  }

  #isGalleryFull() {
    const isFull = this.gallery.value.length >= mostImages
    if (isFull) toasts.showWarning('You can add maximum 5 photos!')
    return isFull
  }
}
