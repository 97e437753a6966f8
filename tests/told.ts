import { beforeEach } from 'vitest'
import { type Toast, ToastUtils } from '../src/common/ui/toasts/toast_utils'

const { toasts } = ToastUtils.instance
const seen = new Set<Toast>()

toasts.subscribe(shown => {
  for (const toast of shown) seen.add(toast)
})

beforeEach(() => {
  toasts.value = []
  seen.clear()
})

/** What the owner was told in this test, also when it has gone from the screen: a busy machine may look late. */
export const told = () => [...seen].map(({ message }) => message)
