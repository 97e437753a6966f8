import { useLayoutEffect, useState } from 'preact/hooks'
import { usePage } from './page_stack_view'
import type { ScreenName, ScreenPage } from './screens'

/** The optional methods of a screen's state that `usePageState` calls. */
interface PageState {
  /** Ends timers and subscriptions. Called once, when the page has closed. */
  dispose?(): void
}

/**
 * Creates the state of a screen once, with the handle of its page, and disposes of it when the page closes.
 * The screen's name determines the type of the page's result.
 */
export function usePageState<Name extends ScreenName, State extends object>(
  screen: Name,
  make: (page: ScreenPage<Name>) => State,
): State {
  const page = usePage(screen)
  const [state] = useState(() => make(page))
  // A layout effect: `useEffect` never runs on a page that is closed before it was painted.
  useLayoutEffect(() => () => (state as PageState).dispose?.(), [state])
  return state
}
