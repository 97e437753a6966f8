import type { Picture } from '../../platform/pictures'

export class ImageValidity {
  /** Returns true for the types of picture that the screens accept. */
  static hasActualImageFile(picture: Picture | undefined): boolean {
    return picture !== undefined && /\.(png|jpg|jpeg)/i.test(picture.path)
  }
}
