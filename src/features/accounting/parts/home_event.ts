import { BookScreen, logBookEvent } from './book_screen'

export const homeScreen = new BookScreen('screen_accounting_home_landing')

/**
 * Builds and sends the analytics events of the home page, one at a time. A section that has loaded adds its
 * data to the event that was begun last.
 */
export class HomeEvent {
  #event: Record<string, string> = {}

  begin(eventName: string) {
    this.#event = { ...homeScreen.event(eventName) }
  }

  add(found: Record<string, string>) {
    Object.assign(this.#event, found)
  }

  send() {
    logBookEvent(this.#event)
  }

  log(eventName: string, more: Record<string, string> = {}) {
    this.begin(eventName)
    this.add(more)
    this.send()
  }
}
