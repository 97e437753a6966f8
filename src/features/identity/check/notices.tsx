import { pageStack } from '../../../app/page_stack'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../common/ui/spoken'
import { toasts } from '../../../common/ui/toasts/toasts'
import './notices.css'

/** What the owner is told when a request gets no answer. Each ends when he has closed the dialog. */
export const Notices = {
  noInternet: () => openNotice('ইন্টারনেট সংযোগ নেই!', 'ইন্টারনেট সংযোগ নিশ্চিত করার পর আবার চেষ্টা করুন।'),
  apiError: openNotice,
  timeout: () =>
    openNotice('Request Timeout', 'Internet connection is too slow. Check your connection and try again'),
  /** A short red message at the lower edge. */
  error: (message: string) => toasts.showLowError(message),
}

async function openNotice(title: string, message: string): Promise<void> {
  await pageStack.openDialog(
    dialog => (
      <div class="notices">
        <IconButton
          class="notices-close"
          path="assets/icons/close.svg"
          label={Spoken.close}
          size={35}
          onClick={() => dialog.close()}
        />
        <h2>{title}</h2>
        <p>{message}</p>
        <button type="button" class="notices-button" onClick={() => dialog.close()}>
          ঠিক আছে
        </button>
      </div>
    ),
    { back: 'ignored', label: title },
  ).result
}
