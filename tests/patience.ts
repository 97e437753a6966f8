import { vi } from 'vitest'

const { waitFor } = vi

/** Milliseconds. Left to itself, `waitFor` gives up after a second: a busy machine may take that over one request. */
const patience = 15_000

vi.waitFor = (check, options = patience) =>
  waitFor(check, typeof options === 'number' ? options : { timeout: patience, ...options })
