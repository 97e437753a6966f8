/** Asks the browser to keep what is stored here when space runs short. It may say no. */
export function keepStorage() {
  return globalThis.navigator?.storage?.persist?.().catch(() => false)
}
