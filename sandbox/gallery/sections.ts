import type { ComponentType } from 'preact'

/** Each file in `sections/` shows one family of pieces: its title, and the pieces in all their states. */
export interface GallerySection {
  title: string
  Section: ComponentType
}

// In a file without JSX: the development server's search for packages takes JSX beside a glob for React's.
export const sections = Object.entries(import.meta.glob<GallerySection>('./sections/*.tsx', { eager: true }))
