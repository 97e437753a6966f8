import { signal } from '@preact/signals'

/** Connections that have just come back need a moment. */
const patience = 1500

/** Whether a page that waits for its data has a connection at all. */
export class ConnectionWatch {
  readonly isConnected = signal(true)
  #isOver = false

  constructor(private readonly isOnline: () => Promise<boolean>) {}

  async check(): Promise<void> {
    await new Promise(resolve => setTimeout(resolve, patience))
    const isConnected = await this.isOnline()
    if (!this.#isOver) this.isConnected.value = isConnected
  }

  /** Runs the action after a new check, whatever that finds: a page that is still there may know better. */
  async retry(action: () => void): Promise<void> {
    await this.check()
    if (!this.#isOver) action()
  }

  dispose() {
    this.#isOver = true
  }
}
