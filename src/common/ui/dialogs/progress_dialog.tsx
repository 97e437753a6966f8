import { type Handle, pageStack } from '../../../app/page_stack'
import { LottieView } from '../lottie_view'
import './progress_dialog.css'

/** Tells that something runs. It has no control of its own: the caller closes it, or the back key does. */
export function openProgressDialog(message: string): Handle {
  return pageStack.openDialog(() => <ProgressView message={message} />, {
    label: message,
  })
}

export function ProgressView({ message, isLarge = false }: { message: string; isLarge?: boolean }) {
  return (
    <div class={isLarge ? 'progress-dialog large' : 'progress-dialog'} role="status">
      <LottieView path="assets/lottie_files/ledgrin.json" width={60} height={60} repeat />
      <p class="progress-dialog-text">{message}</p>
    </div>
  )
}
