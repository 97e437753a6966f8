import { AssetImage } from '../../assets/asset_image'
import { DashedBorder } from '../../common/ui/notices/dashed_border'
import './add_box.css'

interface AddBoxProps {
  text: string
  /** Replaces the plus icon. */
  icon?: string
  onClick: () => void
}

/** Shows a dashed button that adds a new element, for example to the end of a list. */
export function AddBox({ text, icon = 'assets/images/plus_icon.svg', onClick }: AddBoxProps) {
  return (
    <button type="button" class="add-box" onClick={onClick}>
      <DashedBorder color="var(--primary)" radius={8} dash={6} gap={4} />
      <AssetImage path={icon} />
      {text}
    </button>
  )
}
