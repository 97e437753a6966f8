import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import './gallery.css'
import { type GallerySection, sections } from './sections'

export function Gallery() {
  return (
    <div class="gallery">
      <header class="gallery-head">
        <h1>Gallery</h1>
        <TextSizeChoice />
      </header>
      {sections.map(([file, section]) => (
        <Drawer key={file} id={idOf(file)} {...section} />
      ))}
    </div>
  )
}

/** Its pieces come when it is opened: all of them at once would keep a phone busy. */
function Drawer({ id, title, Section }: GallerySection & { id: string }) {
  const [isOpen, setOpen] = useState(location.hash === `#${id}`)
  return (
    <details
      id={id}
      class="gallery-section"
      open={isOpen}
      onToggle={event => setOpen(event.currentTarget.open)}
    >
      <summary>{title}</summary>
      {isOpen && <Section />}
    </details>
  )
}

interface SpecimenProps {
  name: string
  /** For a piece that has no margins of its own. */
  onSheet?: boolean
  children: ComponentChildren
}

/** One piece in one state, with a caption that says which. */
export function Specimen({ name, onSheet, children }: SpecimenProps) {
  return (
    <figure class="gallery-specimen">
      <figcaption>{name}</figcaption>
      {onSheet ? <div class="gallery-sheet">{children}</div> : children}
    </figure>
  )
}

/** A piece that only shows itself when something is done, such as a dialog. */
export function Trigger({ name, onClick }: { name: string; onClick: () => unknown }) {
  return (
    <button type="button" class="gallery-trigger" onClick={onClick}>
      {name}
    </button>
  )
}

/** What the phone's largest text setting does to a page. */
const enlargements: Record<string, () => void> = {
  /** The page lets its root's size follow the phone, and with it all that is in rem. */
  large: () => {
    document.documentElement.style.fontSize = '200%'
  },
  /** Web views up to Chromium 138 know nothing of that, and draw every letter larger. No length follows. */
  'large-letters': () => {
    doubleLetters()
    new MutationObserver(doubleLetters).observe(document.body, { childList: true, subtree: true })
  },
}

function TextSizeChoice() {
  const chosen = location.search.slice(1)
  useEffect(() => enlargements[chosen]?.(), [])
  return (
    <select
      aria-label="Text size"
      value={chosen}
      onChange={event => location.replace(`?${event.currentTarget.value}`)}
    >
      <option value="">Normal text</option>
      <option value="large">Large text</option>
      <option value="large-letters">Large text, old web view</option>
    </select>
  )
}

let doubled: Animation[] = []

/** By animations, which leave the styles alone from which the sizes are read again when something has changed. */
function doubleLetters() {
  for (const animation of doubled) animation.cancel()
  const sizes = [...document.body.querySelectorAll('*')].map(
    element => [element, Number.parseFloat(getComputedStyle(element).fontSize)] as const,
  )
  doubled = sizes.map(([element, size]) =>
    element.animate({ fontSize: `${size * 2}px` }, { duration: 0, fill: 'forwards' }),
  )
}

function idOf(file: string) {
  return file.slice(file.lastIndexOf('/') + 1, -'.tsx'.length)
}
