import { isConnected } from '../../platform/network'

/** Asks the phone anew each time, so that a change is seen by the next check. */
export class NetworkChecker {
  static readonly instance = new NetworkChecker()

  check(): Promise<boolean> {
    return isConnected()
  }
}
