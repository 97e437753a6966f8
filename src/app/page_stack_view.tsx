import { createContext } from 'preact'
import { useContext, useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import { type Entry, type Handle, pageStack } from './page_stack'

const EntryContext = createContext<Entry | undefined>(undefined)

/** The handle of the page or dialog that the calling view stands in. */
export function usePage<Result = void>(): Handle<Result> {
  const entry = useContext(EntryContext)
  if (!entry) throw new Error('usePage needs a page around it')
  return entry as unknown as Handle<Result>
}

/** All entries, bottom first. Covered pages stay in place, hidden, with their state and scroll. */
export function PageStackView() {
  const entries = pageStack.entries.value
  const topPage = entries.findLastIndex(entry => entry.kind === 'page')
  return entries.map((entry, index) => (
    <EntryContext.Provider key={entry.id} value={entry}>
      {entry.kind === 'page' ? (
        <PageFrame entry={entry} isCovered={index < topPage} />
      ) : (
        <DialogFrame entry={entry} isCovered={index < topPage} />
      )}
    </EntryContext.Provider>
  ))
}

interface FrameProps {
  entry: Entry
  isCovered: boolean
}

function PageFrame({ entry, isCovered }: FrameProps) {
  const frame = useRef<HTMLElement>(null)
  const focused = useRef<Element | null>(null)
  useLayoutEffect(() => {
    if (isCovered || !focused.current) return
    if (focused.current instanceof HTMLElement) focused.current.focus({ preventScroll: true })
    focused.current = null
  }, [isCovered])
  const keepFocus = (event: FocusEvent) => {
    if (!isCovered) focused.current = event.target as Element
  }
  return (
    <section
      ref={frame}
      class={isCovered ? 'page-frame covered' : 'page-frame'}
      data-page={entry.name}
      inert={isCovered}
      onFocusIn={keepFocus}
    >
      {entry.children}
    </section>
  )
}

/**
 * A modal `<dialog>` blocks every page, also one above it: while a page covers it the element is closed, and
 * shown again afterwards. Its entry in the stack stays.
 */
function DialogFrame({ entry, isCovered }: FrameProps) {
  const element = useRef<HTMLDialogElement>(null)
  const { tapOutside = 'ignored', label, shape = 'dialog', class: look = '' } = entry.dialog
  useEffect(() => {
    const dialog = element.current
    if (!dialog) return
    if (isCovered) dialog.close()
    else if (!dialog.open) dialog.showModal()
  }, [isCovered])
  const tapped = (event: MouseEvent) => {
    if (event.target === element.current && tapOutside === 'closes') entry.close()
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape and the back key go through the page stack
    <dialog
      ref={element}
      class={`dialog-frame ${shape} ${look}`}
      aria-label={label}
      closedby="none"
      onCancel={event => event.preventDefault()}
      onClick={tapped}
    >
      <div class="dialog-content">{entry.children}</div>
    </dialog>
  )
}
