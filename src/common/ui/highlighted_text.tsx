import { normalizeForSearch, normalizeQuery } from '../formats/search_text'
import './highlighted_text.css'

interface HighlightedTextProps {
  text: string
  /** The text to highlight, in upper or lower case. An empty text highlights nothing. */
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

/** Splits the text at all matches of the query. The parts with odd indexes are the matches. */
export function splitAtMatches(text: string, query: string): string[] {
  const wanted = normalizeQuery(query)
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

/** Matches one character, or the two halves of a Bengali vowel sign, which `normalizeForSearch` joins. */
const letters = /\u09c7[\u09be\u09d7]|./gsu

/**
 * Returns the text in the form that a search compares. Some characters become longer in this form, so
 * `starts` contains the original position of each character.
 */
function asSearched(text: string) {
  let compared = ''
  const starts: number[] = []
  let at = 0
  for (const [letter] of text.matchAll(letters)) {
    const form = normalizeForSearch(letter)
    compared += form
    for (let index = 0; index < form.length; index += 1) starts.push(at)
    at += letter.length
  }
  starts.push(at)
  return { compared, starts }
}
