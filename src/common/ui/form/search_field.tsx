import { useEffect, useRef } from 'preact/hooks'
import { shieldFromTaps } from '../../../app/tap_shield'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import type { PageSearch } from './page_search'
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
  const open = () => {
    // The second tap of a hurried thumb would end it again.
    shieldFromTaps()
    onClick()
  }
  return (
    <IconButton
      class="search-field-button"
      path={isSearching ? 'assets/icons/close.svg' : 'assets/icons/search.svg'}
      label={isSearching ? Spoken.clear : Spoken.search}
      onClick={isSearching ? onClick : open}
    />
  )
}

interface SearchableBar {
  /** Stands there until the search is opened. */
  title: string
  hint: string
  /** What the cross does, where it doesn't end the search at once. */
  onCross?: () => void
}

/** For the bar of a page: `<Page {...barWithSearch(search, { … })}>`. */
export function barWithSearch(
  { text, toggle }: PageSearch,
  { title, hint, onCross = toggle }: SearchableBar,
) {
  const isOpen = text.value !== undefined
  const type = (typed: string) => {
    text.value = typed
  }
  return {
    title: isOpen ? <SearchField text={text.value ?? ''} hint={hint} onInput={type} /> : title,
    actions: <SearchButton isSearching={isOpen} onClick={isOpen ? onCross : toggle} />,
  }
}
