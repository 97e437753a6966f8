import { Capacitor } from '@capacitor/core'

interface Bridge {
  nativePromise(plugin: string, method: string, options?: object): Promise<unknown>
}

/** Milliseconds. A connection that is reused skips this limit, so `readTimeout` is needed as well. */
const connectTimeout = 10_000
/** Milliseconds by which the native HTTP client gives up earlier than the module. */
const margin = 2000

/**
 * Sets time limits for the phone's native HTTP client, which sends all changes. It can't be aborted, and
 * `fetch` passes no limits on to it: an attempt that the module has given up could arrive after the next
 * one. Also disables redirects, after which the client would repeat a sent form as a GET request.
 */
export function limitNativeHttp(timeoutOf: (url: string) => number) {
  const bridge = Capacitor as unknown as Bridge
  const call = bridge.nativePromise
  bridge.nativePromise = (plugin, method, options) => {
    if (plugin !== 'CapacitorHttp') return call(plugin, method, options)
    const { url } = options as { url: string }
    const readTimeout = timeoutOf(url) - connectTimeout - margin
    return call(plugin, method, { connectTimeout, readTimeout, disableRedirects: true, ...options })
  }
}
