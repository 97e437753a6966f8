/** A device that the phone is paired with. */
export type BluetoothDevice = ReturnType<typeof readBluetoothDevice>

/** Reads "name#address". The name can contain a "#" too, the address never does. */
export function readBluetoothDevice(text: string) {
  const at = text.lastIndexOf('#')
  return { name: text.slice(0, at), address: text.slice(at + 1) }
}
