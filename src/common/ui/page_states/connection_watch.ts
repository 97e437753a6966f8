import { signal } from '@preact/signals'
import type { Network } from '../../api/network'

/** Connections that have just come back need a moment. */
const patience = 1500

/** Whether a page that waits for its data has a connection at all. */
export class ConnectionWatch {
  readonly isConnected = signal(true)
  #isOver = false

  constructor(private readonly network: Pick<Network, 'check' | 'untilConnected'>) {}

  async check(): Promise<void> {
    await new Promise(resolve => setTimeout(resolve, patience))
    const isConnected = await this.network.check()
    if (this.#isOver) return
    this.isConnected.value = isConnected
    if (!isConnected) void this.network.untilConnected().then(this.#reconnect)
  }

  /** Runs the action after a new check, whatever that finds: a page that is still there may know better. */
  async retry(action: () => void): Promise<void> {
    await this.check()
    if (!this.#isOver) action()
  }

  readonly #reconnect = () => {
    this.isConnected.value = true
  }

  dispose() {
    this.#isOver = true
  }
}
