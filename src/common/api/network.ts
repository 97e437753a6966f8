import { isConnected, untilConnected } from '../../platform/network'
import { ApiFailure } from './api_failure'
import { knownFailures } from './known_failures'

/** Milliseconds. A network that has just come back can't be used yet. */
const reconnectDelay = 1000

/** Checks whether the phone has a network. Nothing is cached, so each check sees the latest change. */
export class Network {
  check(): Promise<boolean> {
    return isConnected()
  }

  /** Throws if there is no network. */
  async assertOnline(): Promise<void> {
    if (!(await this.check())) throw new ApiFailure(knownFailures.noNetwork)
  }

  /** Resolves when there is a usable network. */
  async untilConnected(): Promise<void> {
    await untilConnected()
    await new Promise(resolve => setTimeout(resolve, reconnectDelay))
  }
}

export const network = new Network()
