import type { Picture } from '../../platform/pictures'

export class ImageValidity {
  /** Whether this is a kind of picture that the screens accept. */
  static hasActualImageFile(picture: Picture | undefined): boolean {
    return picture !== undefined && /\.(png|jpg|jpeg)/i.test(picture.path)
  }
}
