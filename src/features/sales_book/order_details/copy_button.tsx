import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import { copyText } from '../../../platform/clipboard'

/** Shows a button that copies the number of an order. */
export function CopyButton({ text }: { text: string }) {
  const copy = async () => {
    await copyText(text)
    toasts.showWarning('অর্ডার আইডি কপি হয়েছে!')
  }
  return (
    <IconButton
      path="assets/images/pos_copy.svg"
      label={Labels.copy}
      size={18}
      onClick={() => copy().catch(showFailure)}
    />
  )
}
