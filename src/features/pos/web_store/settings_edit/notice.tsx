import { ColorUtils } from '../../../../common/ui/colors'
import { WarningView } from '../../../../common/ui/notices/warning_view'
import './notice.css'

/** What else comes of the change. */
export function Notice({ message }: { message: string }) {
  return (
    <div class="notice">
      <WarningView
        icon="assets/images/pos/info.svg"
        message={message}
        textColor={ColorUtils.blue_335CA6}
        backgroundColor={ColorUtils.blue_EFF5FF}
        borderColor={ColorUtils.blue_63A0F8}
      />
    </div>
  )
}
