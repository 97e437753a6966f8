import { expect, it, vi } from 'vitest'
import { type NativeRequest, Network } from './network'

const write: NativeRequest = { url: 'https://shop.example/orders', method: 'POST', headers: {}, data: '{}' }

it.each<[string, 'works' | 'dead', Partial<NativeRequest>, outcome: string, sent: number]>([
  ['waits for a late reply if no timeout is set', 'works', {}, 'late', 1],
  ['sends the request, but gives up after the read timeout', 'works', { readTimeout: 5 }, 'timeout', 1],
  ['ignores the connect timeout once it is connected', 'works', { connectTimeout: 5 }, 'late', 1],
  ['gives up and sends nothing if nothing gets through', 'dead', { connectTimeout: 5 }, 'timeout', 0],
])('the phone %s', async (_, line, limits, outcome, sent) => {
  const fetched = vi.fn(async () => {
    await new Promise(resolve => setTimeout(resolve, 50))
    return new Response('late')
  })
  vi.stubGlobal('fetch', fetched)
  const network = new Network(() => undefined)
  network.line = line
  const request = network.http.request({ ...write, ...limits })
  expect(
    await request.then(
      ({ data }) => data,
      ({ message }) => message,
    ),
  ).toBe(outcome)
  expect(fetched).toHaveBeenCalledTimes(sent)
})
