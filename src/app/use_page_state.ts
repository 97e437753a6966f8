import { useEffect, useState } from 'preact/hooks'
import type { Handle } from './page_stack'
import { usePage } from './page_stack_view'

/** What a screen's state may offer to the page around it. */
interface PageState {
  /** Ends timers and subscriptions; called once, when the page has closed. */
  dispose?(): void
}

/** Makes the screen's state once, with the handle of its page, and ends it with the page. */
export function usePageState<State extends object, Result = void>(
  make: (page: Handle<Result>) => State,
): State {
  const page = usePage<Result>()
  const [state] = useState(() => make(page))
  useEffect(() => () => (state as PageState).dispose?.(), [state])
  return state
}
