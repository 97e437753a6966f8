import { type Handle, pageStack } from '../../../app/page_stack'
import { isOutcomeUnknown, mayHaveSucceeded } from '../../../common/api/api_failure'
import { eventBus } from '../../../common/events/event_bus'
import { DeliveryResetEvent } from '../../../common/events/reload_events'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import type { RegistrationErrors } from '../data/registration'

/** The state of the page that shows the registration once more and sends it to the courier. */
export class RegistrationPreviewState {
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<'phone_number_error'>,
    private readonly send: () => Promise<RegistrationErrors | undefined>,
  ) {}

  edit = () => this.page.close()

  register = async () => {
    const answer = await this.#change.run(this.send, this.#fail)
    if (answer === true) await this.#succeed()
    else if (answer) await this.#tellErrors(answer)
  }

  async #succeed() {
    await DialogHelper.ask(DialogEnum.deliveryRegistrationSuccess, { hideCancel: true })
    reloadPagesBelow()
    pageStack.popTo('DeliverySettingsView')
  }

  async #tellErrors({ contact_number, email, company_ref_id }: RegistrationErrors) {
    if (!contact_number) toasts.showError(email || company_ref_id || '')
    else if (await DialogHelper.ask(DialogEnum.deliveryPhoneInUse)) this.page.close('phone_number_error')
  }

  #fail = async (error: unknown) => {
    showFailure(error)
    // The shop may be registered, and only the reply lost.
    if (mayHaveSucceeded(error)) reloadPagesBelow()
    if (!isOutcomeUnknown(error)) {
      await DialogHelper.ask(DialogEnum.deliveryRegistrationFailed, { hideCancel: true })
    }
    this.page.close()
  }
}

/** Tells the pages below to reload. The back-end learns of a registration a moment after the courier. */
function reloadPagesBelow() {
  setTimeout(() => eventBus.fire(new DeliveryResetEvent()), 500)
}
