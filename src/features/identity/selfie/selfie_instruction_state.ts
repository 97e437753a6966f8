import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { OneChange } from '../../../common/ui/one_change'
import { EkycDialogs } from '../check/ekyc_dialogs'
import { EkycPlugin } from '../check/ekyc_plugin'
import { EkycString } from '../check/ekyc_string'
import { isLiveFace } from '../check/selfie_model'
import { EventLogger } from '../parts/event_logger'
import { beginScreen } from '../parts/journey_screen'
import type { JourneyResult } from '../screens'

export class SelfieInstructionState {
  readonly #capturing = new OneChange({ isQuiet: true })

  constructor(private readonly page: Handle<JourneyResult>) {
    beginScreen(page, {
      name: 'ScreenSelfieInstructions',
      from: 'ScreenConfirmNidData',
      event: 'view_selfie_taking_rules',
    })
  }

  onContinueBtnClick = async () => {
    EventLogger.buildEvent('select_continue')
    await this.#capturing.make(() => this.#takeSelfie())
  }

  async #takeSelfie(): Promise<void> {
    const selfie = await EkycPlugin.controller?.getLivelinessData()
    if (!this.page.isOpen) return
    if (!selfie) return this.page.close('retry')
    if (!isLiveFace(selfie)) return EkycDialogs.error(selfie.message || EkycString.unableToVerify)
    const result = await openScreen('ScreenSelfiePreview').result
    if (result === 'retake') return this.#takeSelfie()
    if (result) this.page.close(result)
  }
}
