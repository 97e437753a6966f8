import type { Handle } from '../../../app/page_stack'
import type { Side } from '../check/identity_check'
import { EventLogger, EventParams } from '../parts/event_logger'
import type { PreviewResult } from '../screens'

export class PhotoPreviewState {
  constructor(
    private readonly page: Handle<PreviewResult>,
    private readonly side: Side,
  ) {
    EventLogger.lastScreenName = 'ScreenNidBothSidePreview'
    EventLogger.currentScreenName = 'ScreenNidImagePreview'
    this.#log('view_nid_picture_preview')
    page.onBack = () => page.close('return')
  }

  confirm = () => this.#leave('select_submit_image', 'validate')
  recapture = () => this.#leave('select_retake_photo', 'retake')
  goBack = () => this.#leave('select_back', 'return')

  #leave(event: string, result: PreviewResult) {
    this.#log(event)
    this.page.close(result)
  }

  #log(event: string) {
    EventLogger.log(event, { [EventParams.nidSide]: this.side === 'FRONT' ? 'Front' : 'Back' })
  }
}
