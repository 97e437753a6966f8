import { expect, it } from 'vitest'
import { EscPosBuilder } from '../../src/common/receipts/esc_pos_builder'
import { readTicket } from './esc_pos_reader'

it('reads the dots of a printed picture and their position', () => {
  const picture = ['#.#', '...', ...Array<string>(23).fill('..#'), '.##']
  const dots = Uint8Array.from(picture.join(''), dot => (dot === '#' ? 1 : 0))
  const ticket = new EscPosBuilder()
  ticket.text('--')
  ticket.image({ width: 3, height: picture.length, dots }, 'right')
  ticket.cut()

  const { parts, height, problem } = readTicket(ticket.bytes, 384)

  expect(problem).toBeUndefined()
  const printed = parts.flatMap(part => {
    if (part.kind !== 'dots') return []
    expect(part.left).toBe(381)
    return Array.from({ length: part.height }, (_, y) =>
      Array.from({ length: part.width }, (_, x) => (part.isBlack(x, y) ? '#' : '.')).join(''),
    )
  })
  expect(printed.slice(0, picture.length)).toEqual(picture)
  expect(printed.slice(picture.length).every(row => row === '...')).toBe(true)
  // One line of text, two bands of the picture and five empty lines.
  expect(height).toBe(30 + 2 * 24 + 5 * 30)
})

it.each([
  ['an unknown command', [0x1b, 0x7a], 'no command 1b7a'],
  ['a picture that ends too soon', [0x1b, 0x2a, 33, 2, 0, 1, 2, 3], 'ends in the middle'],
])('reports %s', (_, bytes, message) => {
  expect(readTicket(Uint8Array.from(bytes), 384).problem).toContain(message)
})
