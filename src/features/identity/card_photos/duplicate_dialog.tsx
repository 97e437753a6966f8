import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import { showFailure } from '../../../common/ui/toasts/toasts'
import { openLink } from '../../../platform/links'
import type { CardRefusal } from '../check/identity_replies'
import { hotline } from '../parts/hotline'
import { TextButton } from '../parts/text_button'
import './duplicate_dialog.css'

/** Shows which account was already opened with this card. Calling the hotline doesn't close the dialog. */
export function showDuplicateDialog(error: Partial<CardRefusal> = {}) {
  const title = error.title || 'এই NID তে Zavik একাউন্ট খোলা রয়েছে!'
  return pageStack.openDialog(
    dialog => (
      <div class="duplicate-dialog">
        <IconButton
          class="duplicate-dialog-close"
          path="assets/icons/close.svg"
          label={Labels.close}
          color="#989898"
          onClick={() => dialog.close()}
        />
        <AssetImage path="assets/images/nid/duplicate_nid.svg" width={160} height={112} />
        <h2>{title}</h2>
        {error.existing_no && (
          <p class="duplicate-dialog-number">
            <AssetImage path="assets/images/nid/phone_number_bg.svg" width="100%" height="100%" />
            <span>{error.existing_no}</span>
          </p>
        )}
        <p class="duplicate-dialog-message">
          {error.bn || '  এই NID ব্যবহার করে একটি  অ্যাকাউন্ট খোলা আছে। দয়া করে আমাদের কাস্টমার কেয়ার-এ কথা বলুন।'}
        </p>
        <Button text={`কল-${hotline}`} onClick={() => openLink(`tel://${hotline}`).catch(showFailure)} />
        <TextButton text="ফিরে যান" onClick={() => dialog.close()} />
      </div>
    ),
    { label: title },
  )
}
