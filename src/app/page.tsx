import type { ComponentChildren } from 'preact'
import { pageStack } from './page_stack'

interface PageProps {
  title?: ComponentChildren
  /** Controls at the right end of the bar. */
  actions?: ComponentChildren
  /** Stays below the content while that scrolls. */
  footer?: ComponentChildren
  children?: ComponentChildren
}

/** A full-screen page: a bar with the way back, the content that scrolls, and a foot. */
export function Page({ title, actions, footer, children }: PageProps) {
  return (
    <>
      <header class="page-bar">
        <button type="button" class="page-back" aria-label="Back" onClick={pageStack.back}>
          <svg viewBox="0 0 24 24" width="24" height="24" aria-hidden="true">
            <path fill="currentColor" d="M20 11H7.83l5.59-5.59L12 4l-8 8 8 8 1.41-1.41L7.83 13H20v-2z" />
          </svg>
        </button>
        <h1 class="page-title">{title}</h1>
        {actions}
      </header>
      <main class="page-content">{children}</main>
      {footer && <footer class="page-footer">{footer}</footer>}
    </>
  )
}
