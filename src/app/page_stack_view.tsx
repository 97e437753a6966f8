import { createContext, type RefObject, type TargetedMouseEvent } from 'preact'
import { useContext, useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { ToastHost } from '../common/ui/toasts/toast_host'
import { closeByDragging } from './drag_down'
import { catchLostFocus, isCodeLoading } from './lost_focus'
import { fadeAway } from './page_leaving'
import { type Entry, type Handle, pageStack } from './page_stack'
import './page_stack_view.css'
import type { ScreenName, ScreenPage } from './screens'
import { shieldFromTaps } from './tap_shield'

const EntryContext = createContext<Entry | undefined>(undefined)

/**
 * Returns the handle of the page or dialog around the calling component. The screen's name determines the
 * type of the page's result. For a page that isn't a screen, state the type: `usePage<Result>()`.
 */
export function usePage<Name extends ScreenName>(screen: Name): ScreenPage<Name>
export function usePage<Result = void>(): Handle<Result>
export function usePage() {
  const entry = useContext(EntryContext)
  if (!entry) throw new Error('usePage needs a page around it')
  return entry
}

/**
 * Returns the id for the heading of the surrounding page, or of a dialog without a label. Screen readers
 * announce that heading when the page or dialog opens.
 */
export function usePageTitleId() {
  return titleIdOf(useContext(EntryContext))
}

/** Renders all entries, lowest first. Covered pages are hidden, and keep their state and scroll position. */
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
  /** True if a page is open above the entry. */
  isCovered: boolean
  isTop: boolean
}

function PageFrame({ entry, isCovered, isTop }: FrameProps) {
  const frame = useRef<HTMLElement>(null)
  const focused = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const page = frame.current!
    if (isCovered || page.contains(document.activeElement) || isCodeLoading(page)) return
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
 * A modal `<dialog>` blocks every page, even one that opened above it. The element is therefore closed while
 * a page covers it, and shown again afterwards; its entry stays in the stack. Closing the element returns the
 * focus to the page.
 */
function DialogFrame({ entry, isCovered, isTop }: FrameProps) {
  const frame = useRef<HTMLDialogElement>(null)
  const focused = useRef<HTMLElement>(null)
  const { tapOutside = 'ignored', label, shape = 'dialog', class: look = '', style } = entry.dialog
  useLayoutEffect(() => {
    const dialog = frame.current
    if (!dialog || isCovered) return
    // A new dialog takes the focus itself. A focused button would scroll a long dialog down to the button.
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
  // After a tap on a button that closes the dialog, `frame.current` is null here. The event has the element.
  const tapped = ({ target, currentTarget: dialog }: TargetedMouseEvent<HTMLDialogElement>) => {
    // Older web views deliver taps on the dialog in spite of `pointer-events: none`.
    const isFresh = dialog.dataset.fresh !== undefined
    if (target === dialog && tapOutside === 'closes' && !isFresh) entry.close()
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the page stack handles Escape and the back key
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
