import { BookScreen, tellOfBook } from './book_screen'

export const homeScreen = new BookScreen('screen_accounting_home_landing')

/**
 * The home tells one event at a time. What its sections find out goes into the one that was begun last, whichever
 * that is by then.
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
    tellOfBook(this.#event)
  }

  tell(eventName: string, more: Record<string, string> = {}) {
    this.begin(eventName)
    this.add(more)
    this.send()
  }
}
