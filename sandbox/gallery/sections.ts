import type { ComponentType } from 'preact'

/** A file in `sections/`. It shows a group of related components in all their states. */
export interface GallerySection {
  title: string
  Section: ComponentType
}

// Kept in a file without JSX. In a file with JSX and a glob import, Vite's dependency scan looks for React
// and fails.
export const sections = Object.entries(import.meta.glob<GallerySection>('./sections/*.tsx', { eager: true }))
