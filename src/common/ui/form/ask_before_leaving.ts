import type { Handle } from '../../../app/page_stack'
import { DialogEnum } from '../dialogs/dialog_enum'
import { DialogHelper } from '../dialogs/dialog_helper'
import type { FieldForm } from './field_form'

/** Nobody loses by one press of back what he has typed: `askBeforeLeaving(page, this.form)` in the state. */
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
