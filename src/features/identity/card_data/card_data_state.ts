import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { EventLogger } from '../parts/event_logger'
import { beginScreen } from '../parts/journey_screen'
import type { JourneyResult } from '../screens'

export class CardDataState {
  constructor(private readonly page: Handle<JourneyResult>) {
    beginScreen(page, {
      name: 'ScreenConfirmNidData',
      from: 'ScreenNidBothSidePreview',
      event: 'view_nid_details',
    })
  }

  goOn = async () => {
    EventLogger.log('select_continue')
    const result = await openScreen('ScreenSelfieInstruction').result
    if (result) this.page.close(result)
  }
}
