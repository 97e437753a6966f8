import { EventHandler } from '../../../common/host/analytics/event_handler'

export const homeScreen = 'screen_accounting_home_landing'

/**
 * The home tells one event at a time. What its sections find out goes into the one that was begun last, whichever
 * that is by then.
 */
export class HomeEvent {
  #event: Record<string, string> = {}

  begin(eventName: string) {
    this.#event = { eventName, medium: EventHandler.lastClassName, source: homeScreen }
  }

  add(found: Record<string, string>) {
    Object.assign(this.#event, found)
  }

  send() {
    EventHandler.dashboardEventData({ ...this.#event })
  }

  tell(eventName: string, more: Record<string, string> = {}) {
    this.begin(eventName)
    this.add(more)
    this.send()
  }
}
