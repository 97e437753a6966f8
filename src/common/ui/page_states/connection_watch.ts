import { signal } from '@preact/signals'
import type { Network } from '../../api/network'

/** Milliseconds before each check. A network that has just come back needs this time. */
const checkDelay = 1500

/** Checks whether there is a network while a page waits for its data. */
export class ConnectionWatch {
  readonly isConnected = signal(true)
  #isOver = false

  constructor(private readonly network: Pick<Network, 'check' | 'untilConnected'>) {}

  async check(): Promise<void> {
    await new Promise(resolve => setTimeout(resolve, checkDelay))
    const isConnected = await this.network.check()
    if (this.#isOver) return
    this.isConnected.value = isConnected
    if (!isConnected) void this.network.untilConnected().then(this.#reconnect)
  }

  /** Checks the network, then runs the action in any case: it may succeed even if the check failed. */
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
