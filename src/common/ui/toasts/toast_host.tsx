import { useEffect, useRef } from 'preact/hooks'
import { type Entry, pageStack } from '../../../app/page_stack'
import './toast_host.css'
import { type Toast, toasts } from './toasts'

const fading = 250

interface ToastHostProps {
  /** The dialog that it stands in. */
  dialog?: Entry
}

/**
 * Shows the toasts above everything. While a modal dialog is open, screen readers hear only what stands in it: each
 * dialog has a host of its own, and the one on top shows the toasts. The browser's top layer orders by the time of
 * showing, so the popover is shown anew whenever the stack changes.
 */
export function ToastHost({ dialog }: ToastHostProps) {
  const element = useRef<HTMLElement>(null)
  const top = pageStack.top.value
  const isOnTop = dialog ? dialog === top : top?.kind !== 'dialog'
  useEffect(() => {
    if (isOnTop) element.current?.showPopover()
    return () => element.current?.hidePopover()
  }, [top, isOnTop])
  return (
    <section ref={element} popover="manual" class="toast-host" role="status">
      {isOnTop && toasts.toasts.value.map(toast => <ToastView key={toast.id} toast={toast} />)}
    </section>
  )
}

function ToastView({ toast }: { toast: Toast }) {
  const element = useRef<HTMLSpanElement>(null)
  // Not in the style sheet: there it would begin again each time the popover is shown anew.
  useEffect(() => {
    const edge = fading / toast.duration
    const fade = element.current!.animate(
      { opacity: [0, 1, 1, 0], offset: [0, edge, 1 - edge, 1] },
      toast.duration,
    )
    // It goes on where it was when a dialog opens or closes.
    fade.currentTime = performance.now() - toast.shownAt
  }, [toast])
  return (
    <span ref={element} class={`toast-host-message ${toast.kind}`}>
      {toast.message}
    </span>
  )
}
