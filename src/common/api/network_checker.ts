import { isConnected, untilConnected } from '../../platform/network'

/** A connection that has just come back leads nowhere yet. */
const moment = 1000

/** Asks the phone anew each time, so that a change is seen by the next check. */
export class NetworkChecker {
  static readonly instance = new NetworkChecker()

  check(): Promise<boolean> {
    return isConnected()
  }

  /** Ends when there is a network that can be used. */
  async untilConnected(): Promise<void> {
    await untilConnected()
    await new Promise(resolve => setTimeout(resolve, moment))
  }
}
