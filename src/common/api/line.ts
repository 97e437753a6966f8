import { signal } from '@preact/signals'

/**
 * A paid sale got no answer, or the question before waiting ones are offered, and nobody has answered anything since. A phone
 * calls itself connected also when its data pack is spent.
 */
export const isLineSilent = signal(false)
