import { ImagePickerHandler, type ImagePickerListener } from './image_picker_handler'

/** How a screen asks for a picture. The dialog itself is the host's. */
export class ImagePickerDialog {
  readonly #handler: ImagePickerHandler

  constructor(listener: ImagePickerListener) {
    this.#handler = new ImagePickerHandler(listener)
  }

  showImagePicker(): void {
    this.#handler.proceedToImageSection()
  }
}
