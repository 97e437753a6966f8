import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../buttons/icon_button'
import './alert.css'

export interface AlertContent {
  title?: string
  message?: string
  /** The path of a picture. */
  icon?: string
  firstButton?: string
  onFirstButton?: () => void
  secondButton?: string
  onSecondButton?: () => void
  hideClose?: boolean
}

/** A question or notice that only its own controls close. */
export class Alert {
  /** Ends when the dialog has closed. A button's action runs after that. */
  static async create(content: AlertContent): Promise<void> {
    const { onFirstButton, onSecondButton } = content
    const alert = pageStack.openDialog<() => void>(
      dialog => (
        <AlertView
          {...content}
          onFirstButton={() => dialog.close(onFirstButton)}
          onSecondButton={() => dialog.close(onSecondButton)}
          onClose={() => dialog.close()}
        />
      ),
      { back: 'ignored', class: 'alert-dialog', label: content.title || content.message },
    )
    const action = await alert.result
    action?.()
  }
}

export function AlertView(props: AlertContent & { onClose?: () => void }) {
  const { title, message, icon, firstButton, secondButton } = props
  return (
    <div class="alert">
      {!props.hideClose && (
        <IconButton class="alert-close" path="assets/icons/close.svg" label="Close" onClick={props.onClose} />
      )}
      {icon && (
        <div class="alert-icon">
          <AssetImage path={icon} width={100} />
        </div>
      )}
      {title !== undefined && <h2 class="alert-title">{title}</h2>}
      {message !== undefined && <p class="alert-message">{message}</p>}
      {firstButton && (
        <button type="button" class="alert-button filled" onClick={props.onFirstButton}>
          {firstButton}
        </button>
      )}
      {secondButton && (
        <button type="button" class="alert-button" onClick={props.onSecondButton}>
          {secondButton}
        </button>
      )}
    </div>
  )
}
