import './fitted_text.css'

/**
 * One line that gets smaller the longer its text is, and is cut off only below three quarters. It counts the letters and
 * measures nothing, so that long lists stay quick.
 */
export function FittedText({ text }: { text: string }) {
  return (
    <span class="fitted-text">
      <span style={{ '--letters': widthInLetters(text) }}>{text}</span>
    </span>
  )
}

/** Marks above and below a letter take no room of their own. */
function widthInLetters(text: string): number {
  return Math.max(1, text.replace(/\p{Mn}/gu, '').length)
}
