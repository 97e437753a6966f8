import { type Handle, pageStack } from '../../../app/page_stack'
import './progress_dialog.css'

/** Tells that something runs. It has no control of its own: the caller closes it, or the back key does. */
export function openProgressDialog(message: string): Handle {
  return pageStack.openDialog(() => <ProgressView message={message} />, {
    class: 'progress-dialog',
    label: message,
  })
}

export function ProgressView({ message, isLarge = false }: { message: string; isLarge?: boolean }) {
  return (
    <div class={isLarge ? 'progress-view large' : 'progress-view'} role="status">
      <span class="progress-view-animation" />
      <p class="progress-view-text">{message}</p>
    </div>
  )
}
