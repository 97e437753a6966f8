import { ColorUtils } from '../../../common/ui/colors'
import { WarningView } from '../../../common/ui/notices/warning_view'
import './gold_warning.css'

/** A notice across the page. */
export function GoldWarning({ text }: { text: string }) {
  return (
    <div class="gold-warning">
      <WarningView
        icon="assets/images/nid/help_gold.svg"
        message={text}
        textColor="#E8800A"
        backgroundColor={ColorUtils.yellow_FFFAEB}
        borderColor={ColorUtils.yellow_EEB50B}
      />
    </div>
  )
}
