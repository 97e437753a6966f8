import type { ComponentChildren } from 'preact'
import { AssetImage } from '../assets/asset_image'
import { Spoken } from '../common/ui/spoken'
import { pageStack } from './page_stack'
import { usePageTitleId } from './page_stack_view'

interface PageBarProps {
  title?: ComponentChildren
  /** Controls at the right end of the bar. */
  actions?: ComponentChildren
  /** A page that only asks for a choice is closed, with a cross. */
  leave?: 'goes back' | 'closes'
  onBack?: () => void
}

interface PageProps extends PageBarProps {
  /** Takes the place of the standard bar. */
  bar?: ComponentChildren
  /** Stays below the content while that scrolls. */
  footer?: ComponentChildren
  /** Nothing in it can be pressed: it takes the focus itself, so that keys scroll it. */
  isText?: boolean
  children?: ComponentChildren
}

/** A full-screen page: a bar with the way back, the content that scrolls, and a foot. */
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

export function PageBar({ title, actions, leave, onBack = pageStack.back }: PageBarProps) {
  const [label, icon] =
    leave === 'closes'
      ? [Spoken.close, 'assets/icons/close.svg']
      : [Spoken.back, 'assets/icons/arrow_back.svg']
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
