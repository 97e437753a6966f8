import { textZoom } from '../../platform/text_zoom'
import './fitted_text.css'

interface FittedTextProps {
  text: string
  /** The smallest font size, as a share of the normal one. Longer texts are cut off, so amounts use 0.5. */
  smallest?: number
}

/**
 * Shows a text on one line, in a smaller font if it is long. The width is estimated from the number of
 * letters, because measuring it would slow down long lists.
 */
export function FittedText({ text, smallest = 0.75 }: FittedTextProps) {
  const enlargement = textZoom()
  const letters = widthInLetters(text) * enlargement
  return (
    <span class="fitted-text">
      <span style={{ '--letters': letters, '--smallest': `${smallest / enlargement}em` }}>{text}</span>
    </span>
  )
}

/** Returns the estimated width in letters. Combining marks count 0; spaces, points and commas count half. */
function widthInLetters(text: string): number {
  const letters = text.replace(/\p{Mn}/gu, '').length
  const narrow = text.match(/[ .,]/g)?.length ?? 0
  return Math.max(1, letters - narrow / 2)
}
