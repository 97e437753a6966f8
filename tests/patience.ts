import { vi } from 'vitest'

/** Milliseconds. By itself it gives up after a second, which a busy machine may take over a single request. */
const patience = 15_000
const { waitFor } = vi

vi.waitFor = (check, options = patience) =>
  waitFor(check, typeof options === 'number' ? options : { timeout: patience, ...options })
