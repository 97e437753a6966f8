import { AlertView } from '../../../src/common/ui/dialogs/alert'
import { DialogEnum } from '../../../src/common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../src/common/ui/dialogs/dialog_helper'
import { ToastUtils } from '../../../src/common/ui/toasts/toast_utils'
import { Specimen, Trigger } from '../gallery'

export const title = 'Standard dialogs'

const { showInfo } = ToastUtils.instance

export function Section() {
  return (
    <>
      {Object.entries(DialogEnum).map(([name, dialog]) => {
        const listener = {
          onEventClick: () => showInfo(`onEventClick ${name}`),
          onDismissClick: () => showInfo(`onDismissClick ${name}`),
        }
        return (
          <Specimen key={name} name={name}>
            <div class="gallery-dialog">
              <AlertView {...dialog} />
            </div>
            <Trigger name={`Open ${name}`} onClick={() => DialogHelper.showAlert(dialog, listener)} />
            <Trigger
              name={`Open ${name} without a cross`}
              onClick={() => DialogHelper.showAlert(dialog, listener, { hideCancel: true })}
            />
          </Specimen>
        )
      })}
    </>
  )
}
