import { AssetImage } from '../../../assets/asset_image'
import { DashedBorder } from './dashed_border'
import './notice_box.css'

export interface NoticeBoxProps {
  /** Path of the icon before the message. */
  icon: string
  message: string
  /** The kind of message, which determines the colours. */
  look?: 'warning' | 'advice' | 'news' | 'refusal' | 'success'
}

/** Shows a notice in a box with a dashed border. */
export function NoticeBox({ icon, message, look = 'warning' }: NoticeBoxProps) {
  return (
    <div class={`notice-box ${look}`}>
      <DashedBorder color="var(--notice-border)" radius={5} dash={4} gap={2} />
      <AssetImage path={icon} width={18} />
      <p>{message}</p>
    </div>
  )
}
