import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { timeoutOf } from '../common/api/send'
import { limitNativeHttp } from './native_http'

it.each([
  ['a sale', 'https://shop/pos/v1/orders', 50_000],
  ['the picture of an ID card', 'https://shop/v1/ekyc/nid-ocr-data', 120_000],
])('makes the native client give up %s before the module does, and follow no redirect', (_, url, limit) => {
  const send = vi.fn()
  Object.assign(Capacitor, { nativePromise: send })
  limitNativeHttp(timeoutOf)
  const bridge = Capacitor as unknown as { nativePromise: typeof send }
  bridge.nativePromise('CapacitorHttp', 'request', { url, method: 'POST' })
  const { connectTimeout, readTimeout, ...rest } = send.mock.lastCall![2]
  expect(connectTimeout + readTimeout).toBeLessThan(limit)
  expect(readTimeout).toBeGreaterThan(limit / 2)
  expect(rest).toEqual({ url, method: 'POST', disableRedirects: true })
})
