import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { OneChange } from '../../../common/ui/one_change'
import { CurrentCheck } from '../check/current_check'
import { Messages } from '../check/messages'
import { Notices } from '../check/notices'
import { isLiveFace } from '../check/selfie'
import { EventLogger } from '../parts/event_logger'
import { beginScreen } from '../parts/journey_screen'
import type { JourneyResult } from '../screens'

export class SelfieInstructionState {
  readonly #capturing = new OneChange({ hidesProgress: true })

  constructor(private readonly page: Handle<JourneyResult>) {
    beginScreen(page, {
      name: 'ScreenSelfieInstructions',
      from: 'ScreenConfirmNidData',
      event: 'view_selfie_taking_rules',
    })
  }

  goOn = async () => {
    EventLogger.log('select_continue')
    await this.#capturing.run(() => this.#takeSelfie())
  }

  async #takeSelfie(): Promise<void> {
    const selfie = await CurrentCheck.get()?.captureFace()
    if (!this.page.isOpen) return
    if (!selfie) return this.page.close('retry')
    if (!isLiveFace(selfie)) return Notices.error(selfie.message || Messages.unableToVerify)
    const result = await openScreen('ScreenSelfiePreview').result
    if (result === 'retake') return this.#takeSelfie()
    if (result) this.page.close(result)
  }
}
