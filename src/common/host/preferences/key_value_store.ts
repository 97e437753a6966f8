/** Texts by key. A key that was never written gives nothing. */
export interface KeyValueStore {
  get(key: string): Promise<string | undefined>
  set(key: string, value: string): Promise<void>
  clear(): Promise<void>
}
