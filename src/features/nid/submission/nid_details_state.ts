import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { EkycPlugin } from '../../../ekyc_plugin/ekyc_plugin'
import type { NIDData } from '../../../ekyc_plugin/ekyc_replies'
import { EventLogger } from '../journey/event_logger'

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
    this.record.value = await EkycPlugin.controller.getNidECData()
  }

  leave = () => {
    EventLogger.buildEvent('select_back')
    this.page.close('success')
  }
}
