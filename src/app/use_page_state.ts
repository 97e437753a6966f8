import { useLayoutEffect, useState } from 'preact/hooks'
import { usePage } from './page_stack_view'
import type { ScreenName, ScreenPage } from './screens'

/** What a screen's state may offer to the page around it. */
interface PageState {
  /** Ends timers and subscriptions; called once, when the page has closed. */
  dispose?(): void
}

/**
 * Makes the state once, with the handle of its page, and ends it with the page. The name of the screen that it stands in
 * says what the page gives back.
 */
export function usePageState<Name extends ScreenName, State extends object>(
  screen: Name,
  make: (page: ScreenPage<Name>) => State,
): State {
  const page = usePage(screen)
  const [state] = useState(() => make(page))
  // A page that is left before it was painted never runs its other effects.
  useLayoutEffect(() => () => (state as PageState).dispose?.(), [state])
  return state
}
