import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { bengaliDigits } from '../../../common/formats/amounts'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../common/ui/spoken'
import type { HomePageSection } from '../data/home_page'
import './section_list.css'

interface SectionListProps {
  sections: readonly HomePageSection[]
  onMove: (from: number, to: number) => void
  onRemove: (section: HomePageSection) => void
}

/**
 * Cards that are dragged by their handle, and swiped aside to be deleted. To keys and to screen readers the handle is a
 * slider between the first place and the last.
 */
export function SectionList({ sections, onMove, onRemove }: SectionListProps) {
  const list = useRef<HTMLOListElement>(null)
  useEffect(() => makeSortable(list.current!, onMove), [onMove])
  // The page draws the moved card anew at its place, and the focus would stay behind.
  const moved = useRef<HTMLInputElement | undefined>(undefined)
  useLayoutEffect(() => {
    moved.current?.focus()
    moved.current = undefined
  }, [sections])
  const last = sections.length - 1
  return (
    <ol ref={list} class="section-list">
      {sections.map((section, place) => (
        <li key={keyOf(section)} class="white-card">
          <div class="section-list-card">
            {/* The banners above are number 1. */}
            <b>{bengaliDigits(String(place + 2))}</b>
            <AssetImage path="assets/images/pos/home_category_placeholder.svg" width={32} />
            <span>
              {section.settingType}
              <small>{section.name}</small>
            </span>
            <span class="section-list-handle">
              <AssetImage path="assets/icons/drag_handle.svg" />
              <input
                type="range"
                aria-label={`${section.name ?? ''} ${Spoken.moveUpOrDown}`}
                aria-valuetext={bengaliDigits(String(place + 2))}
                max={last}
                value={last - place}
                onInput={({ currentTarget }) => {
                  moved.current = currentTarget
                  onMove(place, last - Number(currentTarget.value))
                }}
              />
            </span>
          </div>
          <IconButton
            class="section-list-delete"
            path="assets/images/delete_red.svg"
            label={`${section.name ?? ''} ${Spoken.erase}`}
            onClick={() => onRemove(section)}
          />
        </li>
      ))}
    </ol>
  )
}

/** Gives back how to end it. */
function makeSortable(list: HTMLElement, onMove: SectionListProps['onMove']) {
  let end: (() => void) | undefined
  let isOver = false
  import('sortablejs').then(({ default: Sortable }) => {
    if (isOver) return
    const sortable = new Sortable(list, {
      handle: '.section-list-handle',
      animation: 150,
      forceFallback: true,
      onEnd({ item, oldIndex = 0, newIndex = 0 }) {
        // The card has moved in the page already. Back at its place, it moves with the list that the page is drawn from.
        item.remove()
        list.insertBefore(item, list.children[oldIndex] ?? null)
        onMove(oldIndex, newIndex)
      },
    })
    end = () => sortable.destroy()
  }, console.error)
  return () => {
    isOver = true
    end?.()
  }
}

const keys = new WeakMap<HomePageSection, number>()
let lastKey = 0

/** The same category can be there twice. */
function keyOf(section: HomePageSection): number {
  const key = keys.get(section) ?? ++lastKey
  keys.set(section, key)
  return key
}
