import { openScreen } from '../../../app/open_screen'
import type { OpenScreen } from '../../../app/screens'
import { EventHandler } from '../../../common/host/analytics/event_handler'

/** Opens screens from an accounting screen, whose name their events then give as the one that the user comes from. */
export function openFrom(screen: string): OpenScreen {
  return (name, ...rest) => {
    EventHandler.lastClassName = screen
    return openScreen(name, ...rest)
  }
}
