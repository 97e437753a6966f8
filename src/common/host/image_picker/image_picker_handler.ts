import type { Picture } from '../../../platform/pictures'
import { PlatformConnection } from '../platform_connection'
import { PermissionUtils } from './permission_utils'

export interface ImagePickerListener {
  setSelectedImage(picture: Picture): void
}

/** Lets the user choose a picture in the host's picker. Choosing none ends without a word. */
export class ImagePickerHandler {
  constructor(private readonly listener: ImagePickerListener) {}

  async proceedToImageSection(): Promise<void> {
    if (!(await PermissionUtils.instance.checkPermission())) return
    const picture = await new PlatformConnection().selectImage()
    if (picture) this.listener.setSelectedImage(picture)
  }
}
