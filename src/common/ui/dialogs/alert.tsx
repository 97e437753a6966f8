import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import './alert.css'
import type { DialogEnum } from './dialog_enum'

export type AlertButton = 'first' | 'second'

interface AlertProps {
  dialog: DialogEnum
  hideClose?: boolean
  onPress: (button: AlertButton) => void
  onClose: () => void
}

/** A question or notice that only its own controls close. */
export function Alert({ dialog, hideClose, onPress, onClose }: AlertProps) {
  const { title, message, icon, firstButton, secondButton } = dialog
  return (
    <div class="alert">
      {!hideClose && (
        <IconButton
          class="alert-close"
          path="assets/icons/close.svg"
          label={Spoken.close}
          onClick={onClose}
        />
      )}
      <div class="alert-icon">
        <AssetImage path={icon} width={100} />
      </div>
      {title !== undefined && <h2 class="alert-title">{title}</h2>}
      {message !== undefined && <p class="alert-message">{message}</p>}
      {firstButton && (
        <button type="button" class="alert-button green-button" onClick={() => onPress('first')}>
          {firstButton}
        </button>
      )}
      {secondButton && (
        <button type="button" class="alert-button" onClick={() => onPress('second')}>
          {secondButton}
        </button>
      )}
    </div>
  )
}
