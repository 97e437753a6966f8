import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { CurrentCheck } from '../check/current_check'
import type { CardHolder } from '../check/identity_replies'
import { EventLogger } from '../parts/event_logger'

export class HolderState {
  /** Undefined until the reply arrives. */
  readonly record = signal<CardHolder>()

  constructor(private readonly page: Handle<'success'>) {
    EventLogger.lastScreenName = 'ScreenVerificationStatus'
    EventLogger.currentScreenName = 'ScreenSubmittedNidInformation'
    EventLogger.log('view_ekyc_info_preview')
    page.onBack = this.leave
  }

  getHolder = async () => {
    const check = CurrentCheck.get()
    if (!check) return this.page.close('success')
    // There is no progress dialog to close: the page itself shows the progress, and stays open.
    const { page } = this
    const waiting = {
      get isOpen() {
        return page.isOpen
      },
      close() {},
    }
    this.record.value = await check.getHolder(waiting)
  }

  leave = () => {
    EventLogger.log('select_back')
    this.page.close('success')
  }
}
