import { openScreen } from '../../../app/open_screen'
import type { OpenScreen } from '../../../app/screens'
import { toJsonText } from '../../../common/api/json_text'
import { PlatformConnection } from '../../../common/host/platform_connection'

type BookEvent = Readonly<Record<string, string>>

/**
 * Sends the analytics events of one screen of the books. Also opens other screens, whose events then name
 * this screen as `medium`.
 */
export class BookScreen {
  /** The screen that the owner comes from. Events contain it as `medium`. */
  static #last = ''

  constructor(
    readonly name: string,
    /** The `medium` in the events of the screens that this one opens. */
    private readonly opener = name,
  ) {}

  open: OpenScreen = (name, ...rest) => {
    BookScreen.#last = this.opener
    return openScreen(name, ...rest)
  }

  /** Called when the page closes: this screen is then the `medium` of the next events. */
  leave = () => {
    BookScreen.#last = this.name
  }

  /** Returns an event with the current `medium`. It may be sent later. */
  event(eventName: string, more: BookEvent = {}): BookEvent {
    return { eventName, medium: BookScreen.#last, source: this.name, ...more }
  }

  logEvent(eventName: string, more?: BookEvent) {
    logBookEvent(this.event(eventName, more))
  }
}

/** Sends an event to the host, which forwards it unchanged. */
export function logBookEvent(event: BookEvent) {
  void new PlatformConnection().sendData('set_clevertap_event', toJsonText(event))
}
