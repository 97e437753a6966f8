import { useLayoutEffect, useRef } from 'preact/hooks'
import './fitted_line.css'

interface FittedLineProps {
  text: string
  /** Font sizes in pixels. The text is as large as fits, and cut off if it is too long at `smallest`. */
  largest: number
  smallest: number
}

export function FittedLine({ text, largest, smallest }: FittedLineProps) {
  const line = useRef<HTMLHeadingElement>(null)
  useLayoutEffect(() => {
    const { style, clientWidth, scrollWidth } = line.current!
    const fitting = Math.floor((largest * clientWidth) / scrollWidth)
    style.fontSize = textSize(Math.max(smallest, Math.min(largest, fitting)))
    return () => {
      style.fontSize = textSize(largest)
    }
  }, [text, largest, smallest])
  return (
    <h2 ref={line} class="fitted-line" style={{ fontSize: textSize(largest) }}>
      {text}
    </h2>
  )
}

/** Converts pixels to rem, so that the text follows the font size set on the phone. */
function textSize(size: number) {
  return `${size / 16}rem`
}
