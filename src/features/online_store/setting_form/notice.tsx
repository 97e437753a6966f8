import { NoticeBox } from '../../../common/ui/notices/notice_box'
import './notice.css'

/** What else comes of the change. */
export function Notice({ message }: { message: string }) {
  return (
    <div class="notice">
      <NoticeBox icon="assets/images/pos/info.svg" message={message} look="advice" />
    </div>
  )
}
