import { useState } from 'preact/hooks'
import { TapGuard } from './tap_guard'

/** The action without its repeated taps, for as long as the button stands. */
export function useGuardedTap(action: () => void) {
  const [guard] = useState(() => new TapGuard())
  return () => {
    if (!guard.isRedundantClick()) action()
  }
}
