/** Runs `work` while holding an exclusive lock for all windows. Closing a window releases its locks. */
export function alone<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
  return navigator.locks.request(name, work)
}

/**
 * Runs `work` while holding a shared lock: at the same time as other such work of this name, but not while
 * `alone` holds the lock. Calls `onWait` before it waits for that.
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
