/** Runs the work while no other window does work of this name. The next one waits; a window that ends lets go. */
export function alone<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
  return navigator.locks.request(name, work)
}

/**
 * Runs the work beside other such work of this name, but not while somebody is `alone` with it. When it has to wait for that,
 * `onWait` is called first.
 */
export async function together<Value>(
  name: string,
  work: () => Promise<Value>,
  onWait: () => void,
): Promise<Value> {
  const mode = 'shared'
  const end = await navigator.locks.request(
    name,
    { mode, ifAvailable: true },
    async lock => lock && { value: await work() },
  )
  if (end) return end.value
  onWait()
  return navigator.locks.request(name, { mode }, work)
}
