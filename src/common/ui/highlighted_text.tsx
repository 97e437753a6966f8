import { searchText, wantedText } from '../formats/search_text'
import './highlighted_text.css'

interface HighlightedTextProps {
  text: string
  /** What is marked wherever it occurs, whatever its case; nothing when empty. */
  query: string | undefined
}

export function HighlightedText({ text, query }: HighlightedTextProps) {
  return splitAtMatches(text, query ?? '').map((part, index) =>
    index % 2 === 1 ? (
      <mark key={index} class="highlighted-text">
        {part}
      </mark>
    ) : (
      part
    ),
  )
}

/** The text in pieces: every second one is a match. */
export function splitAtMatches(text: string, query: string): string[] {
  const wanted = wantedText(query)
  if (wanted === '') return [text]
  const { compared, starts } = asSearched(text)
  const parts: string[] = []
  let done = 0
  for (let at = compared.indexOf(wanted); at >= 0; at = compared.indexOf(wanted, at + wanted.length)) {
    const start = starts[at]!
    const end = starts[at + wanted.length]!
    parts.push(text.slice(done, start), text.slice(start, end))
    done = end
  }
  return [...parts, text.slice(done)]
}

/** Two of the vowel signs may be stored in halves, which become one in a search. */
const letters = /\u09c7[\u09be\u09d7]|./gsu

/**
 * The text as a search compares it. A few letters grow on the way: `starts` leads from each place in it back to the
 * original.
 */
function asSearched(text: string) {
  let compared = ''
  const starts: number[] = []
  let at = 0
  for (const [letter] of text.matchAll(letters)) {
    const form = searchText(letter)
    compared += form
    for (let index = 0; index < form.length; index += 1) starts.push(at)
    at += letter.length
  }
  starts.push(at)
  return { compared, starts }
}
