import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import './gallery.css'
import { type GallerySection, sections } from './sections'
import { TextSizeChoice } from './text_size'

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

/** Shows a section and renders its components once it is open. All sections at once would block a phone. */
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
  /** True for a component without margins, which then gets a white sheet around it. */
  onSheet?: boolean
  children: ComponentChildren
}

/** Shows one component in one state. The caption names both. */
export function Specimen({ name, onSheet, children }: SpecimenProps) {
  return (
    <figure class="gallery-specimen">
      <figcaption>{name}</figcaption>
      {onSheet ? <div class="gallery-sheet">{children}</div> : children}
    </figure>
  )
}

/** Shows a button that opens a component such as a dialog. */
export function Trigger({ name, onClick }: { name: string; onClick: () => unknown }) {
  return (
    <button type="button" class="gallery-trigger" onClick={onClick}>
      {name}
    </button>
  )
}

function idOf(file: string) {
  return file.slice(file.lastIndexOf('/') + 1, -'.tsx'.length)
}
