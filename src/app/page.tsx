import type { ComponentChildren } from 'preact'
import { AssetImage } from '../assets/asset_image'
import { Labels } from '../common/ui/labels'
import { pageStack } from './page_stack'
import { usePageTitleId } from './page_stack_view'

interface PageBarProps {
  title?: ComponentChildren
  /** The controls at the right end of the bar. */
  actions?: ComponentChildren
  /** Shows an arrow for 'goes back' (the default), or a cross for 'closes'. */
  backAction?: 'goes back' | 'closes'
  onBack?: () => void
}

interface PageProps extends PageBarProps {
  /** Replaces the standard title bar. */
  bar?: ComponentChildren
  /** Stays in place below the content while the content scrolls. */
  footer?: ComponentChildren
  /** True if the content has no controls. It can then take the focus itself, so that keys scroll it. */
  isText?: boolean
  children?: ComponentChildren
}

/** Shows a full-screen page with a title bar, scrollable content and an optional footer. */
export function Page({ bar, footer, isText = false, children, ...barProps }: PageProps) {
  return (
    <>
      {bar ?? <PageBar {...barProps} />}
      <div class="page-content" tabIndex={isText ? 0 : undefined}>
        {children}
      </div>
      {footer && <footer class="page-footer">{footer}</footer>}
    </>
  )
}

export function PageBar({ title, actions, backAction, onBack = pageStack.back }: PageBarProps) {
  const [label, icon] =
    backAction === 'closes'
      ? [Labels.close, 'assets/icons/close.svg']
      : [Labels.back, 'assets/icons/arrow_back.svg']
  return (
    <header class="page-bar">
      <button type="button" class="page-back" aria-label={label} onClick={onBack}>
        <AssetImage path={icon} />
      </button>
      <h1 id={usePageTitleId()} class="page-title">
        {title}
      </h1>
      {actions}
    </header>
  )
}
