import { expect, it } from 'vitest'
import { cut } from './receipt_drawing'

/** Each letter is 10 dots wide. */
function cutAt(width: number, text: string) {
  let measured = 0
  const measureText = (part: string) => {
    measured += part.length
    return { width: part.length * 10 }
  }
  const shown = cut({ measureText } as unknown as OffscreenCanvasRenderingContext2D, text, width)
  return { shown, measured }
}

it.each([
  [40, 'rice', 'rice'],
  [40, 'rices', 'ric…'],
  [9, 'rice', '…'],
])('fits into %i dots what is left of %s', (width, text, shown) => {
  expect(cutAt(width, text).shown).toBe(shown)
})

it('takes ten times as long for a text ten times as long, not a hundred times', () => {
  const [short, long] = [1000, 10_000].map(length => cutAt(380, 'a'.repeat(length)).measured)
  expect(long! / short!).toBeLessThan(20)
})
