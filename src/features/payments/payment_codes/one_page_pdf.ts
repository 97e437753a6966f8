import {
  concatTransformationMatrix,
  drawObject,
  PageSizes,
  PDFDocument,
  popGraphicsState,
  pushGraphicsState,
} from 'pdf-lib'
import { yieldToBrowser } from '../../../platform/main_thread'

/** 2 cm in points. */
const margin = 56.69
const rowsAtOnce = 128

/** Returns a PDF of one A4 page with the picture in its middle, as large as the margins allow. */
export async function onePagePdf(picture: OffscreenCanvas): Promise<Blob> {
  const document = await PDFDocument.create()
  const page = document.addPage(PageSizes.A4)
  const scale = Math.min(
    (page.getWidth() - 2 * margin) / picture.width,
    (page.getHeight() - 2 * margin) / picture.height,
  )
  const [width, height] = [picture.width * scale, picture.height * scale]
  const image = document.context.stream(await compressedPixels(picture), {
    Type: 'XObject',
    Subtype: 'Image',
    Width: picture.width,
    Height: picture.height,
    ColorSpace: 'DeviceRGB',
    BitsPerComponent: 8,
    Filter: 'FlateDecode',
  })
  const name = page.node.newXObject('Picture', document.context.register(image))
  page.pushOperators(
    pushGraphicsState(),
    concatTransformationMatrix(
      width,
      0,
      0,
      height,
      (page.getWidth() - width) / 2,
      (page.getHeight() - height) / 2,
    ),
    drawObject(name),
    popGraphicsState(),
  )
  return new Blob([(await document.save()) as Uint8Array<ArrayBuffer>], { type: 'application/pdf' })
}

/**
 * Compresses the pixels in the browser, a few rows at a time. The PDF package would do it all at once in
 * JavaScript, and the page would freeze.
 */
async function compressedPixels(picture: OffscreenCanvas): Promise<Uint8Array> {
  const pen = picture.getContext('2d')!
  const packing = new CompressionStream('deflate')
  const packed = new Response(packing.readable).arrayBuffer()
  const writer = packing.writable.getWriter()
  for (let top = 0; top < picture.height; top += rowsAtOnce) {
    const rows = Math.min(rowsAtOnce, picture.height - top)
    await writer.write(withoutAlpha(pen.getImageData(0, top, picture.width, rows)))
    await yieldToBrowser()
  }
  await writer.close()
  return new Uint8Array(await packed)
}

/** Returns the pixels without their alpha values. */
function withoutAlpha({ data }: ImageData) {
  const colours = new Uint8Array((data.length / 4) * 3)
  for (let from = 0, to = 0; from < data.length; from += 4, to += 3) {
    colours[to] = data[from]!
    colours[to + 1] = data[from + 1]!
    colours[to + 2] = data[from + 2]!
  }
  return colours
}
