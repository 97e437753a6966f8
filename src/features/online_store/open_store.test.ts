import { expect, it } from 'vitest'
import { addressOf } from './open_store'

it.each([
  ['rahima.example', 'https://rahima.example'],
  ['http://rahima.example', 'http://rahima.example'],
  ['HTTPS://rahima.example', 'HTTPS://rahima.example'],
])('opens %s at %s', (link, address) => expect(addressOf(link)).toBe(address))
