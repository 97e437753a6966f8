import { NoticeBox } from '../../../common/ui/notices/notice_box'
import './notice.css'

/** Shows a notice below a field, for example about what else the change affects. */
export function Notice({ message }: { message: string }) {
  return (
    <div class="notice">
      <NoticeBox icon="assets/images/pos/info.svg" message={message} look="advice" />
    </div>
  )
}
