import { useEffect, useRef } from 'preact/hooks'
import { pageStack } from '../../../app/page_stack'
import './toast_host.css'
import { type Toast, ToastUtils } from './toast_utils'

const fading = 250

/**
 * Shows the toasts above everything, modal dialogs included: the browser's top layer orders by the time of
 * showing, so the popover is shown anew whenever the stack changes.
 */
export function ToastHost() {
  const element = useRef<HTMLDivElement>(null)
  const top = pageStack.top.value
  useEffect(() => {
    element.current?.showPopover()
    return () => element.current?.hidePopover()
  }, [top])
  return (
    <div ref={element} popover="manual" class="toast-host" role="status">
      {ToastUtils.instance.toasts.value.map(toast => (
        <ToastView key={toast.id} toast={toast} />
      ))}
    </div>
  )
}

function ToastView({ toast }: { toast: Toast }) {
  const element = useRef<HTMLParagraphElement>(null)
  // Not in the style sheet: there it would begin again each time the popover is shown anew.
  useEffect(() => {
    const edge = fading / toast.duration
    element.current?.animate({ opacity: [0, 1, 1, 0], offset: [0, edge, 1 - edge, 1] }, toast.duration)
  }, [toast])
  return (
    <p ref={element} class={`toast-host-message ${toast.kind}`}>
      {toast.message}
    </p>
  )
}
