import type { ComponentType } from 'preact'

/** A file in `sections/`. It shows a group of related components in all their states. */
export interface GallerySection {
  title: string
  Section: ComponentType
}

// Kept in a file without JSX: beside a glob import, JSX makes Vite's dependency scan look for React and fail.
export const sections = Object.entries(import.meta.glob<GallerySection>('./sections/*.tsx', { eager: true }))
