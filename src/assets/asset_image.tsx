import { useLayoutEffect, useRef } from 'preact/hooks'
import { cssSize } from '../common/ui/css_size'
import './asset_image.css'
import { pictureAt, type SvgPicture } from './picture'

interface AssetImageProps {
  /** Begins with "assets/images/", or with "assets/icons/" for general icons. */
  path: string
  width?: number | string
  height?: number | string
  /** Replaces the default colour of an icon. */
  color?: string
  /** The name for screen readers. They ignore a picture without one. */
  label?: string
  /** True if the picture fills the whole box and is cropped. */
  cover?: boolean
  class?: string
}

/** Shows one of the module's own pictures, as an inline SVG. */
export function AssetImage({
  path,
  width = 24,
  height = width,
  color,
  label,
  cover,
  class: look = '',
}: AssetImageProps) {
  const box = useRef<HTMLSpanElement>(null)
  const picture = pictureAt(path)
  useLayoutEffect(() => {
    if (picture) box.current?.replaceChildren(drawn(picture, cover))
  }, [picture, cover])
  return (
    <span
      ref={box}
      class={`asset-image ${look}`}
      style={{ width: cssSize(width), height: cssSize(height), color: color ?? picture?.color }}
      {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    />
  )
}

const parsed = new Map<SvgPicture, Element>()

function drawn(picture: SvgPicture, cover = false): Element {
  let drawing = parsed.get(picture)
  if (!drawing) {
    drawing = new DOMParser().parseFromString(picture.drawing, 'image/svg+xml').documentElement
    drawing.setAttribute('fill', 'currentColor')
    parsed.set(picture, drawing)
  }
  const copy = document.importNode(drawing, true)
  if (cover) copy.setAttribute('preserveAspectRatio', 'xMidYMid slice')
  return copy
}
