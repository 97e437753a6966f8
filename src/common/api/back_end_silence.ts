import { signal } from '@preact/signals'

/**
 * True after a request that the owner waited for got no reply, until any request gets one. A phone reports
 * a connection even if its data pack is used up.
 */
export const isBackEndSilent = signal(false)
