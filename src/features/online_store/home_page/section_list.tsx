import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { bengaliDigits } from '../../../common/formats/amounts'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import type { HomePageSection } from '../data/home_page'
import './section_list.css'

interface SectionListProps {
  sections: readonly HomePageSection[]
  onMove: (from: number, to: number) => void
  onRemove: (section: HomePageSection) => void
}

/**
 * Shows the sections as cards, which are moved by dragging their handle and swiped aside to show the delete
 * button. For keys and screen readers, the handle is a slider between the first and the last place.
 */
export function SectionList({ sections, onMove, onRemove }: SectionListProps) {
  const list = useRef<HTMLOListElement>(null)
  useEffect(() => makeSortable(list.current!, onMove), [onMove])
  // The slider of the moved card. It loses the focus when the card gets its new place in the document.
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
            {/* The banners above the list have number 1. */}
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
                aria-label={`${section.name ?? ''} ${Labels.moveUpOrDown}`}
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
            label={`${section.name ?? ''} ${Labels.erase}`}
            onClick={() => onRemove(section)}
          />
        </li>
      ))}
    </ol>
  )
}

/** Makes the cards draggable. Returns a function that ends this. */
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
        // Sortable has already moved the card in the document. Undo that, since Preact moves it again.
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

/** Returns a key for a section object. Type and id aren't unique: a category can be in the list twice. */
function keyOf(section: HomePageSection): number {
  const key = keys.get(section) ?? ++lastKey
  keys.set(section, key)
  return key
}
