/** The host's picture picker: the user always takes the picture that lies on top. */
export class Camera {
  /** Paths on the phone, as the host app answers them. */
  readonly taken: string[] = []
  next = '/storage/emulated/0/Pictures/shop.png'

  take = () => {
    this.taken.push(this.next)
    return this.next
  }
}
