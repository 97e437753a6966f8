import { useState } from 'preact/hooks'
import { TapGuard } from './tap_guard'

/** The action without its repeated taps: for what leaves the module or costs the shop money, such as an SMS. */
export function useGuardedTap(action: () => void) {
  const [guard] = useState(() => new TapGuard())
  return () => {
    if (!guard.isRedundantClick()) action()
  }
}
