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
    style.fontSize = `${Math.max(smallest, Math.min(largest, fitting))}px`
    return () => {
      style.fontSize = `${largest}px`
    }
  }, [text, largest, smallest])
  return (
    <h2 ref={line} class="fitted-line" style={{ fontSize: `${largest}px` }}>
      {text}
    </h2>
  )
}
