import { Capacitor } from '@capacitor/core'

interface Bridge {
  nativePromise(plugin: string, method: string, options?: object): Promise<unknown>
}

/** Milliseconds. A connection that is kept has nothing to connect, so both limits are needed. */
const connectTimeout = 10_000
/** By so much the phone's own sender ends earlier than the module gives up. */
const margin = 2000

/**
 * The phone's own sender, which carries whatever is written, heeds no abort and waits for ever; the `fetch` that stands
 * before it hands on no limits. A try that the module has given up would arrive behind the next one. It follows redirects
 * too, and sends a form that was answered with one as a question.
 */
export function limitNativeSender(silenceLimitOf: (url: string) => number) {
  const bridge = Capacitor as unknown as Bridge
  const call = bridge.nativePromise
  bridge.nativePromise = (plugin, method, options) => {
    if (plugin !== 'CapacitorHttp') return call(plugin, method, options)
    const { url } = options as { url: string }
    const readTimeout = silenceLimitOf(url) - connectTimeout - margin
    return call(plugin, method, { connectTimeout, readTimeout, disableRedirects: true, ...options })
  }
}
