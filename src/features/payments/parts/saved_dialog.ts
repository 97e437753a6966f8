import { openSuccessDialog } from '../../../common/ui/dialogs/success_dialog'

/** Tells the owner that the entered data was saved. */
export const openSavedDialog = (buttonSize: 'medium' | 'large') =>
  openSuccessDialog('সফল ভাবে যোগ হয়েছে', buttonSize)
