import { beforeEach } from 'vitest'
import { type Toast, toasts } from '../src/common/ui/toasts/toasts'

const all = toasts.toasts
const seen = new Set<Toast>()

all.subscribe(shown => {
  for (const toast of shown) seen.add(toast)
})

beforeEach(() => {
  all.value = []
  seen.clear()
})

/** Returns the texts of all toasts in this test. On a busy machine, some may have disappeared already. */
export const told = () => [...seen].map(({ message }) => message)
