import { signal } from '@preact/signals'

/**
 * True after a request that the owner waited for got no reply, until any request gets one. A phone reports
 * a connection even if its data pack is used up. An SMS that hangs doesn't set it: the next paid sale would wait
 * on the phone even if the line works again.
 */
export const isBackEndSilent = signal(false)
