import type { Handle } from '../../../app/page_stack'
import { type EventAttributes, EventLogger } from './event_logger'

interface JourneyScreen {
  /** As the events name it, and the screen it came from. */
  name: string
  from: string
  /** Sent when the screen appears. */
  event: string
  /** Go with the event of the way back. */
  attributes?: EventAttributes
}

/** Names the screen in the events from now on. Going back from it says so, and gives its opener nothing. */
export function beginScreen<Result>(page: Handle<Result>, { name, from, event, attributes }: JourneyScreen) {
  EventLogger.lastScreenName = from
  EventLogger.currentScreenName = name
  EventLogger.buildEvent(event)
  page.onBack = () => {
    EventLogger.buildEvent('select_back', attributes)
    EventLogger.lastScreenName = name
    page.close()
  }
}
