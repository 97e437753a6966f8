import { type Handle, pageStack } from '../../../app/page_stack'
import { LoadingBars } from '../loading_bars'
import './progress_dialog.css'

/** Tells that something runs. It has no control of its own: the caller closes it, or the back key does. */
export function openProgressDialog(message = 'Loading..', back: 'closes' | 'ignored' = 'closes'): Handle {
  return pageStack.openDialog(() => <ProgressView message={message} />, { label: message, back })
}

/** Shows the dialog while something is loaded. The back key closes it, and the work goes on. */
export async function showProgressDuring<Answer>(work: Promise<Answer>): Promise<Answer> {
  const dialog = openProgressDialog()
  try {
    return await work
  } finally {
    await closeSoon(dialog)
  }
}

/** Long enough that a quick answer doesn't make the dialog flash. */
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
