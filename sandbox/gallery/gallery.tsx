import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import './gallery.css'
import { type GallerySection, sections } from './sections'

export function Gallery() {
  return (
    <div class="gallery">
      <header class="gallery-head">
        <h1>Gallery</h1>
        <LargeTextSwitch />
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

/** Text twice as large, as the phone's largest setting makes it. */
function LargeTextSwitch() {
  const isLarge = location.search === '?large'
  useEffect(() => {
    if (isLarge) doubleText()
  }, [])
  const change = () => location.replace(isLarge ? location.pathname : '?large')
  return (
    <label>
      <input type="checkbox" checked={isLarge} onChange={change} /> Large text
    </label>
  )
}

function doubleText() {
  const root = document.documentElement
  const size = () => Number.parseFloat(getComputedStyle(root).fontSize)
  const normal = size()
  root.style.setProperty('text-size-adjust', '200%')
  if (size() > normal) return
  // Only phones know that property. At a desk the root's size is doubled instead, which the style sheets follow, and
  // the sizes that pieces give their own elements.
  root.style.fontSize = `${normal * 2}px`
  const doubled = new WeakSet<Element>()
  const doubleNew = () => {
    for (const element of document.body.querySelectorAll<HTMLElement>('[style*="font-size"]')) {
      if (!doubled.has(element)) doubleSize(element.style)
      doubled.add(element)
    }
  }
  doubleNew()
  new MutationObserver(doubleNew).observe(document.body, { childList: true, subtree: true })
}

function doubleSize(style: CSSStyleDeclaration) {
  if (style.fontSize.endsWith('px')) style.fontSize = `${Number.parseFloat(style.fontSize) * 2}px`
}

function idOf(file: string) {
  return file.slice(file.lastIndexOf('/') + 1, -'.tsx'.length)
}
