import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { EkycPlugin } from '../check/ekyc_plugin'
import type { NIDData } from '../check/ekyc_replies'
import { EventLogger } from '../parts/event_logger'

export class NidDetailsState {
  /** Nothing while it is on its way. */
  readonly record = signal<NIDData>()

  constructor(private readonly page: Handle<'success'>) {
    EventLogger.lastScreenName = 'ScreenVerificationStatus'
    EventLogger.currentScreenName = 'ScreenSubmittedNidInformation'
    EventLogger.buildEvent('view_ekyc_info_preview')
    page.onBack = this.leave
  }

  getNidECData = async () => {
    if (!EkycPlugin.controller) return this.page.close('success')
    // No dialog stands for it: the page itself waits, and stays.
    const { page } = this
    const waiting = {
      get isOpen() {
        return page.isOpen
      },
      close() {},
    }
    this.record.value = await EkycPlugin.controller.getNidECData(waiting)
  }

  leave = () => {
    EventLogger.buildEvent('select_back')
    this.page.close('success')
  }
}
