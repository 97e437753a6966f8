/** Asks the browser to keep the module's data when space runs short. The browser may refuse. */
export function keepStorage() {
  return globalThis.navigator?.storage?.persist?.().catch(() => false)
}
