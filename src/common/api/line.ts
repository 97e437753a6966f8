import { signal } from '@preact/signals'

/**
 * True after a request that the owner was waiting for got no answer, until the next reply to any request. A phone calls itself
 * connected also when its data pack is spent.
 */
export const isLineSilent = signal(false)
