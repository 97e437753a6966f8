import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { FaceReply } from '../check/identity_replies'
import { EventLogger, EventParams } from '../parts/event_logger'
import type { JourneyResult } from '../screens'
import { outcomeOf } from './verification_status'

const screenName = 'ScreenVerificationStatus'

const outcomes = {
  SUCCESS: { event: 'view_verification_success', result: 'success' },
  PENDING: { event: 'view_verification_in_progress', result: 'pending' },
  FAILED: { event: 'view_verification_failed', result: 'failed' },
} as const

export class VerificationStatusState {
  readonly shown
  readonly #outcome

  constructor(
    private readonly page: Handle<JourneyResult>,
    reply: FaceReply,
  ) {
    this.shown = outcomeOf(reply)
    this.#outcome = outcomes[this.shown.status]
    EventLogger.lastScreenName = 'ScreenSelfiePreview'
    EventLogger.currentScreenName = screenName
    EventLogger.log(this.#outcome.event)
    page.onBack = () => page.close(this.#outcome.result)
  }

  onButtonTap = async () => {
    if (this.shown.status !== 'SUCCESS') {
      EventLogger.log('select_retry', { [EventParams.medium]: screenName })
      return this.page.close('retry')
    }
    const result = await openScreen('ScreenNidDetails').result
    if (result) this.page.close(result)
  }

  onLinkButtonTap = () => {
    this.page.close(this.#outcome.result)
    EventLogger.log('select_go_to_home')
  }
}
