import { onTestFinished, vi } from 'vitest'

/**
 * Makes the next change fail, and sets the phone's clock forward as if it had hung for so many seconds. Returns a
 * function that lets its request arrive after all.
 */
export function hangNextChange(seconds: number): () => Promise<unknown> {
  const { fetch } = globalThis
  const { now } = Date
  const clock = vi.spyOn(Date, 'now')
  onTestFinished(() => clock.mockRestore())
  let arrive = async (): Promise<unknown> => undefined
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    if (options.method === 'GET') return fetch(url, options)
    vi.stubGlobal('fetch', fetch)
    arrive = () => fetch(url, options)
    clock.mockImplementation(() => now() + seconds * 1000)
    throw new TypeError()
  })
  return () => arrive()
}
