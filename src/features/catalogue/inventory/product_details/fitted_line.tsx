import { useLayoutEffect, useRef } from 'preact/hooks'
import './fitted_line.css'

interface FittedLineProps {
  text: string
  /** Sizes of the text: as large as fits into the line, and cut off only below the smallest. */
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

/** For a phone at 100 %: it grows with the owner's own setting. */
function textSize(size: number) {
  return `${size / 16}rem`
}
