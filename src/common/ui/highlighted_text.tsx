import { searchText } from '../formats/search_text'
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
  const wanted = searchText(query)
  if (wanted === '') return [text]
  const { lower, starts } = lowerCased(text)
  const parts: string[] = []
  let done = 0
  for (let at = lower.indexOf(wanted); at >= 0; at = lower.indexOf(wanted, at + wanted.length)) {
    const start = starts[at]!
    const end = starts[at + wanted.length]!
    parts.push(text.slice(done, start), text.slice(start, end))
    done = end
  }
  return [...parts, text.slice(done)]
}

/** A few letters grow on the way: `starts` leads from each place in the lower text back to the original. */
function lowerCased(text: string) {
  let lower = ''
  const starts: number[] = []
  let at = 0
  for (const letter of text) {
    const small = searchText(letter)
    lower += small
    for (let index = 0; index < small.length; index += 1) starts.push(at)
    at += letter.length
  }
  starts.push(at)
  return { lower, starts }
}
