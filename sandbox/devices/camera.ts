const picture = '/storage/emulated/0/Pictures/shop.png'

/** The host's picture picker: the user always takes the same picture. */
export class Camera {
  /** Paths on the phone, as the host app answers them. */
  readonly taken: string[] = []

  take = () => {
    this.taken.push(picture)
    return picture
  }
}
