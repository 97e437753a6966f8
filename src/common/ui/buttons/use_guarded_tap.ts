import { useState } from 'preact/hooks'
import { TapGuard } from './tap_guard'

/** Returns a handler that ignores repeated taps, for actions that cost money (SMS) or leave the module. */
export function useGuardedTap(action: () => void) {
  const [guard] = useState(() => new TapGuard())
  return () => {
    if (!guard.isRedundantClick()) action()
  }
}
