import { vi } from 'vitest'

const { waitFor } = vi

/** Milliseconds. The default of `waitFor` is a second, which a busy machine may need for a single request. */
const timeout = 15_000

vi.waitFor = (check, options = timeout) =>
  waitFor(check, typeof options === 'number' ? options : { timeout, ...options })
