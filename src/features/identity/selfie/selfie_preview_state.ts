import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { CurrentCheck } from '../check/current_check'
import type { FaceReply } from '../check/identity_replies'
import { Messages } from '../check/messages'
import { Notices } from '../check/notices'
import { EventLogger, EventParams } from '../parts/event_logger'
import { beginScreen } from '../parts/journey_screen'
import { Loadings } from '../parts/loadings'
import type { JourneyResult } from '../screens'

/** The preview only opens after a successful capture. */
const attributes = { [EventParams.livelinessStatus]: 'success' }

export class SelfiePreviewState {
  readonly image = CurrentCheck.get()?.selfieAddress()

  constructor(private readonly page: Handle<JourneyResult | 'retake'>) {
    beginScreen(page, {
      name: 'ScreenSelfiePreview',
      from: 'ScreenSelfieInstructions',
      event: 'view_selfie_preview',
      attributes,
    })
  }

  retake = () => this.page.close('retake')

  submit = async () => {
    EventLogger.log('select_submit_image', attributes)
    const check = CurrentCheck.get()
    if (!check) return this.page.close('retry')
    const waiting = Loadings.showLoading()
    let reply: FaceReply
    try {
      reply = await check.submit(waiting)
    } catch (error) {
      console.error(error)
      return Notices.error(Messages.unableToVerify)
    } finally {
      waiting.close()
    }
    const result = await openScreen('ScreenVerificationStatus', { reply }).result
    if (result) this.page.close(result)
  }
}
