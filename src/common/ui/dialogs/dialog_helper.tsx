import { pageStack } from '../../../app/page_stack'
import { Alert } from './alert'
import type { DialogEnum } from './dialog_enum'

export class DialogHelper {
  /** Asks the owner. Gives whether he said yes, once the dialog has closed, and nothing for the cross. */
  static ask(dialog: DialogEnum, { hideCancel = false } = {}): Promise<boolean | undefined> {
    return pageStack.openDialog<boolean>(
      ({ close }) => <Alert dialog={dialog} hideClose={hideCancel} onPress={close} onClose={() => close()} />,
      { back: 'ignored', class: 'alert-dialog', label: dialog.title || dialog.message },
    ).result
  }
}
