import { Alert } from '../../../src/common/ui/dialogs/alert'
import { DialogEnum } from '../../../src/common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../src/common/ui/dialogs/dialog_helper'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { Specimen, Trigger } from '../gallery'

export const title = 'Standard dialogs'

const { showInfo } = toasts

export function Section() {
  return (
    <>
      {Object.entries(DialogEnum).map(([name, dialog]) => {
        const ask = async (options?: { hideCancel: boolean }) =>
          showInfo(`${name}: ${(await DialogHelper.ask(dialog, options)) ?? 'cross'}`)
        return (
          <Specimen key={name} name={name}>
            <div class="gallery-dialog">
              <Alert dialog={dialog} onPress={() => {}} onClose={() => {}} />
            </div>
            <Trigger name={`Open ${name}`} onClick={() => ask()} />
            <Trigger name={`Open ${name} without a cross`} onClick={() => ask({ hideCancel: true })} />
          </Specimen>
        )
      })}
    </>
  )
}
