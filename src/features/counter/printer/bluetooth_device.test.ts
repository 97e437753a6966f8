import { expect, it } from 'vitest'
import { readBluetoothDevice } from './bluetooth_device'

it('reads the address after the last "#", since a name can contain one too', () => {
  expect(readBluetoothDevice('Counter #2#66:22:B1:0C:4E:11')).toEqual({
    name: 'Counter #2',
    address: '66:22:B1:0C:4E:11',
  })
})
