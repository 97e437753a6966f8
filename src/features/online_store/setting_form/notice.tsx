import { adviceColors, WarningView } from '../../../common/ui/notices/warning_view'
import './notice.css'

/** What else comes of the change. */
export function Notice({ message }: { message: string }) {
  return (
    <div class="notice">
      <WarningView icon="assets/images/pos/info.svg" message={message} {...adviceColors} />
    </div>
  )
}
