/** The marks in its name mean something else in an address. */
const picture = '/storage/emulated/0/Pictures/Shop #1 100%.png'

/** The host's picture picker: the user always takes the same picture. */
export class Camera {
  /** Paths on the phone, as the host app answers them. */
  readonly taken: string[] = []

  take = () => {
    this.taken.push(picture)
    return picture
  }
}
