import { useEffect, useRef } from 'preact/hooks'
import { shieldFromTaps } from '../../../app/tap_shield'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import type { PageSearch } from './page_search'
import './search_field.css'

interface SearchFieldProps {
  text: string
  hint: string
  onInput: (text: string) => void
}

/** Shows a search field in place of a page's title, and opens the keyboard. */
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

/** Shows the search icon of the title bar. During a search it is a cross, which clears or closes it. */
export function SearchButton({ isSearching, onClick }: SearchButtonProps) {
  const open = () => {
    // Otherwise a hurried second tap would close the search at once.
    shieldFromTaps()
    onClick()
  }
  return (
    <IconButton
      class="search-field-button"
      path={isSearching ? 'assets/icons/close.svg' : 'assets/icons/search.svg'}
      label={isSearching ? Labels.clear : Labels.search}
      onClick={isSearching ? onClick : open}
    />
  )
}

interface SearchableBar {
  /** The title while the search is closed. */
  title: string
  hint: string
  /** Called when the cross is tapped. If it is undefined, the cross closes the search. */
  onCross?: () => void
}

/** Returns the title and the actions of a page with a search: `<Page {...barWithSearch(search, { … })}>`. */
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
