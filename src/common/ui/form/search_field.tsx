import { useEffect, useRef } from 'preact/hooks'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import './search_field.css'

interface SearchFieldProps {
  text: string
  hint: string
  onInput: (text: string) => void
}

/** Stands in a page's bar in place of the title, ready to be typed into. */
export function SearchField({ text, hint, onInput }: SearchFieldProps) {
  const field = useRef<HTMLInputElement>(null)
  useEffect(() => field.current?.focus(), [])
  return (
    <input
      ref={field}
      class="search-field"
      value={text}
      placeholder={hint}
      aria-label={hint}
      enterkeyhint="search"
      autocomplete="off"
      onInput={event => onInput(event.currentTarget.value)}
    />
  )
}

interface SearchButtonProps {
  isSearching: boolean
  onClick: () => void
}

/** At the end of the bar: opens the search, and is the cross that clears or ends it. */
export function SearchButton({ isSearching, onClick }: SearchButtonProps) {
  return (
    <IconButton
      class="search-field-button"
      path={isSearching ? 'assets/icons/close.svg' : 'assets/icons/search.svg'}
      label={isSearching ? Spoken.clear : Spoken.search}
      onClick={onClick}
    />
  )
}
