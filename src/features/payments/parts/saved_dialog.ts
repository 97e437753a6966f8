import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'

/** Tells that the back-end has what was entered. */
export const openSavedDialog = (buttonSize: 'medium' | 'large') =>
  openSuccessDialog('সফল ভাবে যোগ হয়েছে', buttonSize)
