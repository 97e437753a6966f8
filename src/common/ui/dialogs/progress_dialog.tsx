import { type Handle, pageStack } from '../../../app/page_stack'
import { LoadingBars } from '../loading_bars'
import './progress_dialog.css'

/** Opens a dialog with a loading animation. It has no buttons: the caller or the back key closes it. */
export function openProgressDialog(message = 'Loading..', back: 'closes' | 'ignored' = 'closes'): Handle {
  return pageStack.openDialog(() => <ProgressView message={message} />, { label: message, back })
}

/**
 * Covers an open progress dialog with the reason for a long wait. Appears after a second, since most waits are
 * shorter. The back key closes it at once.
 */
export function openWaitNotice(message: string): Handle {
  return pageStack.openDialog(() => <ProgressView message={message} />, {
    label: message,
    class: 'progress-dialog-notice',
  })
}

/** Shows the progress dialog during `work`. The back key closes the dialog, but doesn't stop the work. */
export async function showProgressDuring<Answer>(work: Promise<Answer>): Promise<Answer> {
  const dialog = openProgressDialog()
  try {
    return await work
  } finally {
    await closeSoon(dialog)
  }
}

/** Milliseconds before the dialog closes, so that it doesn't flash after a quick reply. */
const closingDelay = 100

export async function closeSoon(dialog: Handle): Promise<void> {
  if (dialog.isOpen) await new Promise(resolve => setTimeout(resolve, closingDelay))
  dialog.close()
}

export function ProgressView({ message, isLarge = false }: { message: string; isLarge?: boolean }) {
  return (
    <div class={isLarge ? 'progress-dialog large' : 'progress-dialog'} role="status">
      <LoadingBars size={60} />
      <p class="progress-dialog-text">{message}</p>
    </div>
  )
}
