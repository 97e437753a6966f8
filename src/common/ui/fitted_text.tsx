import { letterEnlargement } from '../../platform/letter_size'
import './fitted_text.css'

interface FittedTextProps {
  text: string
  /** Share of its size down to which it shrinks before it is cut off. An amount must not be cut. */
  smallest?: number
}

/**
 * One line that gets smaller the longer its text is. It counts the letters and measures none of them, so that long lists
 * stay quick.
 */
export function FittedText({ text, smallest = 0.75 }: FittedTextProps) {
  const enlargement = letterEnlargement()
  const letters = widthInLetters(text) * enlargement
  return (
    <span class="fitted-text">
      <span style={{ '--letters': letters, '--smallest': `${smallest / enlargement}em` }}>{text}</span>
    </span>
  )
}

/** Marks above and below a letter take no room of their own; blanks, points and commas take half. */
function widthInLetters(text: string): number {
  const letters = text.replace(/\p{Mn}/gu, '').length
  const narrow = text.match(/[ .,]/g)?.length ?? 0
  return Math.max(1, letters - narrow / 2)
}
