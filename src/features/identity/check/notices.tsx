import { pageStack } from '../../../app/page_stack'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import { toasts } from '../../../common/ui/toasts/toasts'
import './notices.css'

/** Tells the owner why a request has failed. Each dialog resolves when the owner has closed it. */
export const Notices = {
  noInternet: () => openNotice('ইন্টারনেট সংযোগ নেই!', 'ইন্টারনেট সংযোগ নিশ্চিত করার পর আবার চেষ্টা করুন।'),
  apiError: openNotice,
  timeout: () =>
    openNotice('Request Timeout', 'Internet connection is too slow. Check your connection and try again'),
  /** Shows a short red message at the bottom of the screen. */
  error: (message: string) => toasts.showLowError(message),
}

async function openNotice(title: string, message: string): Promise<void> {
  await pageStack.openDialog(
    dialog => (
      <div class="notices">
        <IconButton
          class="notices-close"
          path="assets/icons/close.svg"
          label={Labels.close}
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
