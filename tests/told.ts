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

/** What the owner was told in this test, also when it has gone from the screen: a busy machine may look late. */
export const told = () => [...seen].map(({ message }) => message)
