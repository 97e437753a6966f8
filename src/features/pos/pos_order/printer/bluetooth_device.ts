/** A device that the phone is paired with. */
export interface BluetoothDevice {
  name: string
  address: string
}

/** Splits "name#address". A name can hold the sign too, an address never does. */
export function readBluetoothDevice(text: string): BluetoothDevice {
  const at = text.lastIndexOf('#')
  return { name: text.slice(0, at), address: text.slice(at + 1) }
}
