/** Runs the work while no other window does work of this name. The next one waits; a window that ends lets go. */
export function alone<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
  return navigator.locks.request(name, work)
}

/** Runs the work beside other such work of this name, but not while somebody is `alone` with it. */
export function together<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
  return navigator.locks.request(name, { mode: 'shared' }, work)
}
