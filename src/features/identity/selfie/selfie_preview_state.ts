import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { EkycDialogs } from '../check/ekyc_dialogs'
import { EkycPlugin } from '../check/ekyc_plugin'
import type { SubmissionData } from '../check/ekyc_replies'
import { EkycString } from '../check/ekyc_string'
import { EventLogger, EventParams } from '../parts/event_logger'
import { beginScreen } from '../parts/journey_screen'
import { Loadings } from '../parts/loadings'
import type { JourneyResult } from '../screens'

/** The preview only opens on a selfie that has succeeded. */
const attributes = { [EventParams.livelinessStatus]: 'success' }

export class SelfiePreviewState {
  readonly image = EkycPlugin.controller?.getImage()

  constructor(private readonly page: Handle<JourneyResult | 'retake'>) {
    beginScreen(page, {
      name: 'ScreenSelfiePreview',
      from: 'ScreenSelfieInstructions',
      event: 'view_selfie_preview',
      attributes,
    })
  }

  retake = () => this.page.close('retake')

  submitData = async () => {
    EventLogger.buildEvent('select_submit_image', attributes)
    const controller = EkycPlugin.controller
    if (!controller) return this.page.close('retry')
    const waiting = Loadings.showLoading()
    let reply: SubmissionData
    try {
      reply = await controller.submitData(waiting)
    } catch (error) {
      console.error(error)
      return EkycDialogs.error(EkycString.unableToVerify)
    } finally {
      waiting.close()
    }
    const result = await openScreen('ScreenVerificationStatus', { reply }).result
    if (result) this.page.close(result)
  }
}
