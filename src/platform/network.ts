import { Network } from '@capacitor/network'

/** Returns true if the phone has any connection. Only a request can show whether it reaches the internet. */
export async function isConnected() {
  const { connectionType } = await Network.getStatus()
  return connectionType !== 'none'
}

/** Returns false if Android has found no internet. Some VPNs hide it, so a request may still succeed. */
export async function reachesInternet(): Promise<boolean> {
  return (await Network.getStatus()).connected !== false
}

/** Resolves when the phone has a connection. */
export function untilConnected(): Promise<void> {
  return new Promise(resolve => {
    const look = async () => {
      if (!(await isConnected())) return
      resolve()
      void (await listening).remove()
    }
    const listening = Network.addListener('networkStatusChange', () => void look())
    void look()
  })
}
