import { Network } from '@capacitor/network'

/** Whether the phone has any connection. Whether the internet lies behind it, only a request can tell. */
export async function isConnected() {
  const { connectionType } = await Network.getStatus()
  return connectionType !== 'none'
}
