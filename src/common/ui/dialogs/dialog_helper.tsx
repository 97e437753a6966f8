import { pageStack } from '../../../app/page_stack'
import { Alert, type AlertButton } from './alert'
import type { DialogEnum } from './dialog_enum'

export class DialogHelper {
  /**
   * Asks the owner. Gives the button that he pressed, once the dialog has closed; the first one is the filled one.
   * The cross answers nothing.
   */
  static ask(dialog: DialogEnum, { hideCancel = false } = {}): Promise<AlertButton | undefined> {
    return pageStack.openDialog<AlertButton>(
      ({ close }) => <Alert dialog={dialog} hideClose={hideCancel} onPress={close} onClose={() => close()} />,
      { back: 'ignored', class: 'alert-dialog', label: dialog.title || dialog.message },
    ).result
  }
}
