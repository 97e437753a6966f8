import { NoticeBox } from '../../../common/ui/notices/notice_box'
import './gold_warning.css'

/** Shows a notice across the full width of the page. */
export function GoldWarning({ text }: { text: string }) {
  return (
    <div class="gold-warning">
      <NoticeBox icon="assets/images/nid/help_gold.svg" message={text} />
    </div>
  )
}
