/** The smallest size at which a card can still be read. */
const least = { width: 1024, height: 768 }

/** Returns the smallest readable size with the photo's proportions. Smaller photos keep their size. */
export function shrunkSize(width: number, height: number) {
  const scale = Math.min(1, Math.max(least.width / width, least.height / height))
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

/** Shrinks a new photo at once, since a full-size photo needs more memory than a cheap phone can spare. */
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
