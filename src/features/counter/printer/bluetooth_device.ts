/** A device that the phone is paired with. */
export type BluetoothDevice = ReturnType<typeof readBluetoothDevice>

/** Splits "name#address". A name can hold the sign too, an address never does. */
export function readBluetoothDevice(text: string) {
  const at = text.lastIndexOf('#')
  return { name: text.slice(0, at), address: text.slice(at + 1) }
}
