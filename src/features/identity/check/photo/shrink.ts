/** Less than this can't be read any more. */
const least = { width: 1024, height: 768 }

/** As small as a card stays readable, with its proportions. What is smaller already is kept. */
export function shrunkSize(width: number, height: number) {
  const scale = Math.min(1, Math.max(least.width / width, least.height / height))
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

/** A full-size photo takes more memory than a cheap phone has to spare, so it goes no further than here. */
export function shrink(picture: CanvasImageSource, width: number, height: number): Promise<Blob> {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, shrunkSize(width, height))
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return jpegOf(canvas)
}

export function jpegOf(canvas: HTMLCanvasElement): Promise<Blob> {
  return new Promise((resolve, reject) =>
    canvas.toBlob(
      blob => (blob ? resolve(blob) : reject(new Error('no picture was made'))),
      'image/jpeg',
      0.9,
    ),
  )
}
