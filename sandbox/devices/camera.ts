/** The path of the picture. "#" and "%" have a special meaning in a URL, so the module must encode them. */
const picture = '/storage/emulated/0/Pictures/Shop #1 100%.png'

/** Simulates the host's picture picker: the owner always picks the same picture. */
export class Camera {
  /** Paths of the picked pictures on the phone, as the host returned them. */
  readonly taken: string[] = []

  take = () => {
    this.taken.push(picture)
    return picture
  }
}
