import type { Handle } from '../../../app/page_stack'
import { DialogEnum } from '../dialogs/dialog_enum'
import { DialogHelper } from '../dialogs/dialog_helper'
import type { FieldForm } from './field_form'

/**
 * Asks the owner before the back key closes a changed form, so that no typed text is lost by mistake. Called
 * in the state of the page: `askBeforeLeaving(page, this.form)`.
 */
export function askBeforeLeaving<Result>(
  page: Handle<Result>,
  form: Pick<FieldForm, 'isTouched'>,
  leave: () => void = () => page.close(),
) {
  page.onBack = async () => {
    const isLeaving =
      !form.isTouched || (await DialogHelper.ask(DialogEnum.leaveFormConfirm, { hideCancel: true }))
    if (isLeaving) leave()
  }
}
