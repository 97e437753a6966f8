import { signal } from '@preact/signals'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { Picture } from '../../../../platform/pictures'

/** One that the back-end has is known by its id and link, one that was just picked by its file. */
interface ProductGalleryImage {
  id?: number
  link?: string
  file?: Picture
}

const mostImages = 5

export class PicturesState {
  /** The main picture, when a new one was picked. */
  readonly thumbFile = signal<Picture | undefined>(undefined)
  /** Of the main picture so far. */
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
