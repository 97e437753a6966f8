import {
  concatTransformationMatrix,
  drawObject,
  PageSizes,
  PDFDocument,
  popGraphicsState,
  pushGraphicsState,
} from 'pdf-lib'

/** 2 cm in points. */
const margin = 56.69

/** An A4 page with the picture in its middle, as large as the margins allow. */
export async function onePagePdf(picture: ImageData): Promise<Blob> {
  const document = await PDFDocument.create()
  const page = document.addPage(PageSizes.A4)
  const scale = Math.min(
    (page.getWidth() - 2 * margin) / picture.width,
    (page.getHeight() - 2 * margin) / picture.height,
  )
  const [width, height] = [picture.width * scale, picture.height * scale]
  const image = document.context.stream(await packedPixels(picture), {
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

/** By the browser, beside the page: the package itself would pack them in script, and the page stand still. */
async function packedPixels({ data, width, height }: ImageData): Promise<Uint8Array> {
  const colours = new Uint8Array(width * height * 3)
  for (let from = 0, to = 0; from < data.length; from += 4, to += 3) {
    colours[to] = data[from]!
    colours[to + 1] = data[from + 1]!
    colours[to + 2] = data[from + 2]!
  }
  const packed = new Blob([colours]).stream().pipeThrough(new CompressionStream('deflate'))
  return new Uint8Array(await new Response(packed).arrayBuffer())
}
