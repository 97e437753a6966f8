import { yieldToBrowser } from '../../../platform/main_thread'

/** The size of an A4 page in points. */
const page = { width: 595.28, height: 841.89 }
/** 2 cm in points. */
const margin = 56.69
const rowsAtOnce = 128

/** Returns a PDF of one A4 page with the picture in its middle, as large as the margins allow. */
export async function onePagePdf(picture: OffscreenCanvas): Promise<Blob> {
  const scale = Math.min(
    (page.width - 2 * margin) / picture.width,
    (page.height - 2 * margin) / picture.height,
  )
  const [width, height] = [picture.width * scale, picture.height * scale]
  const [left, bottom] = [(page.width - width) / 2, (page.height - height) / 2]
  const drawing = `${[width, 0, 0, height, left, bottom].map(value => value.toFixed(2)).join(' ')} cm /Picture Do`
  const pixels = await compressedPixels(picture)
  return pdfOf([
    ['<< /Type /Catalog /Pages 2 0 R >>'],
    ['<< /Type /Pages /Kids [3 0 R] /Count 1 >>'],
    [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${page.width} ${page.height}] /Contents 4 0 R`,
      ' /Resources << /XObject << /Picture 5 0 R >> >> >>',
    ],
    [`<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`],
    [
      `<< /Type /XObject /Subtype /Image /Width ${picture.width} /Height ${picture.height}`,
      ` /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /FlateDecode /Length ${pixels.byteLength} >>\nstream\n`,
      pixels,
      '\nendstream',
    ],
  ])
}

/** Returns a PDF of these objects. The first one is its catalogue. */
function pdfOf(objects: (string | ArrayBuffer)[][]): Blob {
  // The bytes above 127 mark the file as binary. A mail program could otherwise change its line ends.
  let content = new Blob(['%PDF-1.4\n%éé\n'])
  let table = '0000000000 65535 f \n'
  for (const [index, parts] of objects.entries()) {
    table += `${String(content.size).padStart(10, '0')} 00000 n \n`
    content = new Blob([content, `${index + 1} 0 obj\n`, ...parts, '\nendobj\n'])
  }
  const size = objects.length + 1
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${content.size}\n%%EOF\n`
  return new Blob([content, `xref\n0 ${size}\n`, table, end], { type: 'application/pdf' })
}

/** Compresses the pixels a few rows at a time, so that the page can react to taps. */
async function compressedPixels(picture: OffscreenCanvas): Promise<ArrayBuffer> {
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
  return packed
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
