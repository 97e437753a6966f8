import { createContext, type RefObject, type TargetedMouseEvent } from 'preact'
import { useContext, useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { ToastHost } from '../common/ui/toasts/toast_host'
import { closeByDragging } from './drag_down'
import { catchLostFocus, isWaiting } from './lost_focus'
import { fadeAway } from './page_leaving'
import { type Entry, type Handle, pageStack } from './page_stack'
import './page_stack_view.css'
import type { ScreenName, ScreenPage } from './screens'
import { shieldFromTaps } from './tap_shield'

const EntryContext = createContext<Entry | undefined>(undefined)

/**
 * The handle of the page or dialog that the calling view stands in. What it gives back is known by the screen's name; a
 * page that is no screen says so itself.
 */
export function usePage<Name extends ScreenName>(screen: Name): ScreenPage<Name>
export function usePage<Result = void>(): Handle<Result>
export function usePage() {
  const entry = useContext(EntryContext)
  if (!entry) throw new Error('usePage needs a page around it')
  return entry
}

/**
 * The id of the heading that names the page around it, or the dialog that has no label: screen readers say it when that
 * opens.
 */
export function usePageTitleId() {
  return titleIdOf(useContext(EntryContext))
}

/** All entries, bottom first. Covered pages stay in place, hidden, with their state and scroll. */
export function PageStackView() {
  useEffect(catchLostFocus, [])
  const entries = pageStack.entries.value
  useLayoutEffect(shieldFromTaps, [entries.at(-1)])
  const topPage = entries.findLastIndex(entry => entry.kind === 'page')
  return entries.map((entry, index) => {
    const Frame = entry.kind === 'page' ? PageFrame : DialogFrame
    return (
      <EntryContext.Provider key={entry.id} value={entry}>
        <Frame entry={entry} isCovered={index < topPage} isTop={entry === entries.at(-1)} />
      </EntryContext.Provider>
    )
  })
}

interface FrameProps {
  entry: Entry
  /** There is a page above it. */
  isCovered: boolean
  isTop: boolean
}

function PageFrame({ entry, isCovered, isTop }: FrameProps) {
  const frame = useRef<HTMLElement>(null)
  const focused = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const page = frame.current!
    if (isCovered || page.contains(document.activeElement) || isWaiting(page)) return
    const target = focused.current?.isConnected ? focused.current : page
    target.focus({ preventScroll: true })
  }, [isCovered])
  useLayoutEffect(() => () => fadeAway(frame.current!), [])
  return (
    <main
      ref={frame}
      class={`page-stack-entry page-frame ${isCovered ? 'covered' : ''} ${isTop ? '' : 'below'}`}
      data-page={entry.name}
      aria-labelledby={titleIdOf(entry)}
      tabIndex={-1}
      inert={isCovered}
      aria-hidden={isCovered}
      onFocusIn={event => keepFocused(focused, event)}
    >
      {entry.children}
    </main>
  )
}

/**
 * A modal `<dialog>` blocks every page, also one above it: while a page covers it the element is closed, and
 * shown again afterwards. Its entry in the stack stays. Closing the element gives the focus back to the page.
 */
function DialogFrame({ entry, isCovered, isTop }: FrameProps) {
  const frame = useRef<HTMLDialogElement>(null)
  const focused = useRef<HTMLElement>(null)
  const { tapOutside = 'ignored', label, shape = 'dialog', class: look = '', style } = entry.dialog
  useLayoutEffect(() => {
    const dialog = frame.current
    if (!dialog || isCovered) return
    // At first the dialog itself takes the focus: a long one then shows its beginning, not its first button.
    const target = focused.current ?? dialog.querySelector<HTMLElement>('[autofocus]') ?? dialog
    dialog.showModal()
    dialog.scrollTop = 0
    target.focus()
    return () => dialog.close()
  }, [isCovered])
  useLayoutEffect(() => {
    if (frame.current && shape === 'sheet' && tapOutside === 'closes') {
      return closeByDragging(frame.current, entry.close)
    }
  }, [entry, shape, tapOutside])
  // A tap on a button that closes the dialog comes by here when the dialog has gone.
  const tapped = ({ target, currentTarget: dialog }: TargetedMouseEvent<HTMLDialogElement>) => {
    // Older web views hand it even the taps that its style refuses.
    const isFresh = dialog.dataset.fresh !== undefined
    if (target === dialog && tapOutside === 'closes' && !isFresh) entry.close()
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape and the back key go through the page stack
    <dialog
      ref={frame}
      class={`page-stack-entry dialog-frame ${shape} ${look} ${isTop ? '' : 'below'}`}
      style={style}
      aria-label={label}
      aria-labelledby={label === undefined ? titleIdOf(entry) : undefined}
      closedby="none"
      tabIndex={-1}
      onCancel={event => event.preventDefault()}
      onClick={tapped}
      onFocusIn={event => keepFocused(focused, event)}
    >
      <div>{entry.children}</div>
      <ToastHost dialog={entry} />
    </dialog>
  )
}

function titleIdOf(entry: Entry | undefined) {
  return `page-title-${entry?.id}`
}

function keepFocused(focused: RefObject<HTMLElement | null>, event: FocusEvent) {
  if (event.target instanceof HTMLElement) focused.current = event.target
}
