import { useEffect, useRef } from 'preact/hooks'
import { type Entry, pageStack } from '../../../app/page_stack'
import './toast_host.css'
import { type Toast, toasts } from './toasts'

const fading = 250

interface ToastHostProps {
  /** The dialog that contains this host. Undefined for the host outside all dialogs. */
  dialog?: Entry
}

/**
 * Shows the toasts above everything else. While a modal dialog is open, screen readers announce only what is
 * inside it. Each dialog therefore has its own host, and only the host of the top dialog shows the toasts.
 * The popover is shown again whenever the page stack changes, because the browser puts the latest one on top.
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
  // Not a CSS animation, which would restart each time the popover is shown again.
  useEffect(() => {
    const edge = fading / toast.duration
    const fade = element.current!.animate(
      { opacity: [0, 1, 1, 0], offset: [0, edge, 1 - edge, 1] },
      toast.duration,
    )
    // Continues at the same point after a dialog has opened or closed.
    fade.currentTime = performance.now() - toast.shownAt
  }, [toast])
  return (
    <span ref={element} class={`toast-host-message ${toast.kind}`}>
      {toast.message}
    </span>
  )
}
