import { truncate } from '../../../common/receipts/receipt_drawing'

type Pen = OffscreenCanvasRenderingContext2D
type Drawn = Map<Element, HTMLImageElement>

/**
 * Draws an element on a white background in the screen's resolution, including the parts that are scrolled
 * out of view. Texts, boxes and pictures are drawn where the browser shows them. The element must not contain
 * pictures from another server, since the browser wouldn't let the drawing be saved.
 */
export async function pictureOf(element: HTMLElement): Promise<OffscreenCanvas> {
  await document.fonts.ready
  await picturesSettled(element)
  const pictures = await drawablePictures(element)
  const { left, top, width, height } = element.getBoundingClientRect()
  const canvas = new OffscreenCanvas(
    Math.round(width * devicePixelRatio),
    Math.round(height * devicePixelRatio),
  )
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.scale(devicePixelRatio, devicePixelRatio)
  context.translate(-left, -top)
  draw(context, element, pictures)
  return canvas
}

function draw(pen: Pen, element: Element, pictures: Drawn) {
  const style = getComputedStyle(element)
  const picture = pictures.get(element)
  drawBox(pen, element.getBoundingClientRect(), style)
  if (picture) return drawPicture(pen, picture, element.getBoundingClientRect())
  for (const child of element.childNodes) {
    if (child instanceof Element) draw(pen, child, pictures)
    else if (child instanceof Text) drawText(pen, child, element, style)
  }
}

function drawBox(pen: Pen, { x, y, width, height }: DOMRect, style: CSSStyleDeclaration) {
  const border = Number.parseFloat(style.borderTopWidth)
  const radius = Number.parseFloat(style.borderTopLeftRadius)
  pen.beginPath()
  pen.roundRect(x + border / 2, y + border / 2, width - border, height - border, radius)
  pen.fillStyle = style.backgroundColor
  pen.fill()
  if (border === 0) return
  pen.lineWidth = border
  pen.strokeStyle = style.borderTopColor
  pen.stroke()
}

/** Fills the box with the picture and cuts off the rest. */
function drawPicture(pen: Pen, picture: HTMLImageElement, { x, y, width, height }: DOMRect) {
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.max(width / naturalWidth, height / naturalHeight)
  const [seenWidth, seenHeight] = [width / scale, height / scale]
  const [left, top] = [(naturalWidth - seenWidth) / 2, (naturalHeight - seenHeight) / 2]
  pen.drawImage(picture, left, top, seenWidth, seenHeight, x, y, width, height)
}

function drawText(pen: Pen, text: Text, element: Element, style: CSSStyleDeclaration) {
  pen.font = `${style.fontWeight} ${style.fontSize} ${style.fontFamily}`
  pen.fillStyle = style.color
  const ascent = pen.measureText('').fontBoundingBoxAscent
  for (const line of linesOf(text)) {
    const shown =
      style.textOverflow === 'ellipsis' ? truncate(pen, line.text, element.clientWidth + 1) : line.text
    pen.fillText(shown, line.left, line.top + ascent)
  }
}

const graphemes = new Intl.Segmenter()

/** Returns the lines as the browser has broken them. */
function linesOf(text: Text) {
  const lines: { text: string; left: number; top: number }[] = []
  const range = document.createRange()
  for (const { segment, index } of graphemes.segment(text.data)) {
    range.setStart(text, index)
    range.setEnd(text, index + segment.length)
    const box = range.getClientRects()[0]
    const line = lines.at(-1)
    if (!box) continue
    if (line && Math.abs(line.top - box.top) < 1) line.text += segment
    else lines.push({ text: segment, left: box.left, top: box.top })
  }
  return lines
}

/** Waits until all pictures have loaded or failed, and until the page has updated their placeholders. */
async function picturesSettled(element: HTMLElement) {
  await Promise.allSettled([...element.querySelectorAll('img')].map(picture => picture.decode()))
  await new Promise(resolve => setTimeout(resolve, 20))
}

/** Returns the pictures by element. SVG elements are converted, since a canvas can't draw them. */
async function drawablePictures(element: HTMLElement): Promise<Drawn> {
  const found = [...element.querySelectorAll<SVGSVGElement | HTMLImageElement>('svg, img')]
  const drawn = await Promise.all(
    found.map(async shown => {
      const picture = shown instanceof SVGSVGElement ? pictureOfDrawing(shown) : shown
      await picture.decode()
      return [shown, picture] as const
    }),
  )
  return new Map(drawn)
}

function pictureOfDrawing(drawing: SVGSVGElement): HTMLImageElement {
  const { width, height } = drawing.getBoundingClientRect()
  const { color, fontFamily } = getComputedStyle(drawing)
  const copy = drawing.cloneNode(true) as SVGSVGElement
  Object.assign(copy.style, { color, fontFamily })
  copy.setAttribute('width', String(width))
  copy.setAttribute('height', String(height))
  const picture = new Image()
  picture.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(copy))}`
  return picture
}
