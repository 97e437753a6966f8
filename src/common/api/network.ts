import { isConnected, untilConnected } from '../../platform/network'
import { ApiFailure } from './api_failure'
import { knownFailures } from './known_failures'

/** A connection that has just come back leads nowhere yet. */
const moment = 1000

/** Asks the phone anew each time, so that a change is seen by the next check. */
export class Network {
  check(): Promise<boolean> {
    return isConnected()
  }

  /** For what makes no sense without a network. */
  async insist(): Promise<void> {
    if (!(await this.check())) throw new ApiFailure(knownFailures.noNetwork)
  }

  /** Ends when there is a network that can be used. */
  async untilConnected(): Promise<void> {
    await untilConnected()
    await new Promise(resolve => setTimeout(resolve, moment))
  }
}

export const network = new Network()
