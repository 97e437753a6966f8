/**
 * Runs `work` while holding an exclusive lock that all windows share. Closing a window releases its locks.
 */
export function withLock<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
  return navigator.locks.request(name, work)
}

/**
 * Runs `work` while holding a shared lock. Several windows can hold it at once, but not while `withLock`
 * holds the lock of this name. Calls `onWait` first if it has to wait for `withLock`.
 */
export async function withSharedLock<Value>(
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
