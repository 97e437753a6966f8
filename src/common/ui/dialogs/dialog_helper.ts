import { Alert } from './alert'
import type { DialogEnum } from './dialog_enum'

/** What a screen does when a standard dialog is answered. The dialog has closed by then. */
export interface DialogEventInterface {
  /** The first, filled button. */
  onEventClick(dialog: DialogEnum): void
  /** The second button. */
  onDismissClick(dialog: DialogEnum): void
}

export class DialogHelper {
  /** Returns as soon as the dialog stands, not when it is answered. */
  static async showAlert(
    dialog: DialogEnum,
    listener: DialogEventInterface,
    { hideCancel = false } = {},
  ): Promise<void> {
    Alert.create({
      ...dialog,
      onFirstButton: () => listener.onEventClick(dialog),
      onSecondButton: () => listener.onDismissClick(dialog),
      hideClose: hideCancel,
    })
  }
}
