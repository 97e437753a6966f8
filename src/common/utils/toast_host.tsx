import { useEffect, useRef } from 'preact/hooks'
import { pageStack } from '../../app/page_stack'
import { ToastUtils } from './toast_utils'

/**
 * Shows the toasts above everything, modal dialogs included: the browser's top layer orders by the time of
 * showing, so the popover is shown anew whenever the stack changes.
 */
export function ToastHost() {
  const element = useRef<HTMLDivElement>(null)
  const toasts = ToastUtils.instance.toasts.value
  const top = pageStack.top.value
  useEffect(() => {
    const popover = element.current
    if (!popover) return
    if (popover.matches(':popover-open')) popover.hidePopover()
    if (toasts.length > 0) popover.showPopover()
  }, [toasts, top])
  return (
    <div ref={element} popover="manual" class="toasts" role="status">
      {toasts.map(toast => (
        <p key={toast.id} class={`toast ${toast.kind}`}>
          {toast.message}
        </p>
      ))}
    </div>
  )
}
