import type { Handle } from '../../../app/page_stack'
import { type EventAttributes, EventLogger } from './event_logger'

interface JourneyScreen {
  /** The names of this screen and of the previous one in the events. */
  name: string
  from: string
  /** The event that is sent when the screen opens. */
  event: string
  /** Sent with the event for going back. */
  attributes?: EventAttributes
}

/** Uses the screen's name in all following events. Going back sends an event too, and closes the page. */
export function beginScreen<Result>(page: Handle<Result>, { name, from, event, attributes }: JourneyScreen) {
  EventLogger.lastScreenName = from
  EventLogger.currentScreenName = name
  EventLogger.log(event)
  page.onBack = () => {
    EventLogger.log('select_back', attributes)
    EventLogger.lastScreenName = name
    page.close()
  }
}
