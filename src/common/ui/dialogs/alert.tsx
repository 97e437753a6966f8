import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import './alert.css'
import type { DialogEnum } from './dialog_enum'

interface AlertProps {
  dialog: DialogEnum
  hideClose?: boolean
  onPress: (isYes: boolean) => void
  onClose: () => void
}

/** Shows a question or a notice. Only its own buttons close it. */
export function Alert({ dialog, hideClose, onPress, onClose }: AlertProps) {
  const { title, message, icon, filled = 'yes' } = dialog
  const answers = filled === 'no' ? (['no', 'yes'] as const) : (['yes', 'no'] as const)
  return (
    <div class="alert">
      {!hideClose && (
        <IconButton
          class="alert-close"
          path="assets/icons/close.svg"
          label={Labels.close}
          onClick={onClose}
        />
      )}
      <div class="alert-icon">
        <AssetImage path={icon} width={100} />
      </div>
      {title !== undefined && <h2 class="alert-title">{title}</h2>}
      {message !== undefined && <p class="alert-message">{message}</p>}
      {answers.map(
        answer =>
          dialog[answer] && (
            <button
              type="button"
              key={answer}
              class={answer === filled ? 'alert-button green-button' : 'alert-button'}
              onClick={() => onPress(answer === 'yes')}
            >
              {dialog[answer]}
            </button>
          ),
      )}
    </div>
  )
}
