import type { ComponentChildren } from 'preact'
import { AssetImage } from '../assets/asset_image'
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
          <AssetImage path="assets/icons/arrow_back.svg" />
        </button>
        <h1 class="page-title">{title}</h1>
        {actions}
      </header>
      <main class="page-content">{children}</main>
      {footer && <footer class="page-footer">{footer}</footer>}
    </>
  )
}
