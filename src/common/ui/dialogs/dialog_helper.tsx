import { pageStack } from '../../../app/page_stack'
import { Alert } from './alert'
import type { DialogEnum } from './dialog_enum'

export class DialogHelper {
  /** Opens a standard dialog. Resolves with true for yes, false for no, and undefined for the cross. */
  static ask(dialog: DialogEnum, { hideCancel = false } = {}): Promise<boolean | undefined> {
    return pageStack.openDialog<boolean>(
      ({ close }) => <Alert dialog={dialog} hideClose={hideCancel} onPress={close} onClose={() => close()} />,
      { back: 'ignored', class: 'alert-dialog', label: dialog.title || dialog.message },
    ).result
  }
}
