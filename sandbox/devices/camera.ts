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

/** A face in front of the phone, as the identity check's own camera delivers it. */
export function takeSelfie(): string {
  const canvas = document.createElement('canvas')
  canvas.width = 480
  canvas.height = 640
  const drawing = canvas.getContext('2d')!
  const disc = (colour: string, x: number, y: number, radius: number) => {
    drawing.fillStyle = colour
    drawing.beginPath()
    drawing.arc(x, y, radius, 0, 2 * Math.PI)
    drawing.fill()
  }
  drawing.fillStyle = '#cfe3ee'
  drawing.fillRect(0, 0, 480, 640)
  disc('#39718f', 240, 660, 210)
  disc('#c98f67', 240, 290, 130)
  disc('#2b2320', 195, 270, 13)
  disc('#2b2320', 285, 270, 13)
  return canvas.toDataURL('image/jpeg', 0.8)
}
