import { Network } from '@capacitor/network'

/** Whether the phone has any connection. Whether the internet lies behind it, only a request can tell. */
export async function isConnected() {
  const { connectionType } = await Network.getStatus()
  return connectionType !== 'none'
}

/** False where Android has found no internet behind the connection. Some VPNs hide it, so this must refuse nothing. */
export async function reachesInternet(): Promise<boolean> {
  return (await Network.getStatus()).connected !== false
}

/** Ends as soon as the phone has a connection. */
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
