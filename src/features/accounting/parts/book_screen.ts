import { openScreen } from '../../../app/open_screen'
import type { OpenScreen } from '../../../app/screens'
import { toJsonText } from '../../../common/api/json_text'
import { PlatformConnection } from '../../../common/host/platform_connection'

type BookEvent = Readonly<Record<string, string>>

/** One of the books' screens, as the analytics services know it. */
export class BookScreen {
  /** Where the owner comes from: events name it as their medium. */
  static #last = ''

  constructor(
    readonly name: string,
    /** What the pages that it opens know it by. */
    private readonly opener = name,
  ) {}

  open: OpenScreen = (name, ...rest) => {
    BookScreen.#last = this.opener
    return openScreen(name, ...rest)
  }

  /** For the end of its page. */
  leave = () => {
    BookScreen.#last = this.name
  }

  /** An event of this moment, which may be told later. */
  event(eventName: string, more: BookEvent = {}): BookEvent {
    return { eventName, medium: BookScreen.#last, source: this.name, ...more }
  }

  tell(eventName: string, more?: BookEvent) {
    tellOfBook(this.event(eventName, more))
  }
}

/** The host hands the event on as it is. */
export function tellOfBook(event: BookEvent) {
  void new PlatformConnection().navigateWithData('set_clevertap_event', toJsonText(event))
}
