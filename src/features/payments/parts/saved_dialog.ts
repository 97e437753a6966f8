import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'

/** Tells that the back-end has what was entered. `onConfirm` runs when the button has closed it, not when the back key has. */
export const openSavedDialog = (buttonSize: 'medium' | 'large', onConfirm?: () => unknown) =>
  openSuccessDialog('সফল ভাবে যোগ হয়েছে', buttonSize, onConfirm)
