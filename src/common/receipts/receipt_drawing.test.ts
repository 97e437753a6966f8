import { expect, it } from 'vitest'
import { truncate } from './receipt_drawing'

/** Cuts a text in which each letter is 10 dots wide, and counts the letters that were measured. */
function cutAt(width: number, text: string) {
  let measured = 0
  const measureText = (part: string) => {
    measured += part.length
    return { width: part.length * 10 }
  }
  const shown = truncate({ measureText } as unknown as OffscreenCanvasRenderingContext2D, text, width)
  return { shown, measured }
}

it.each([
  [40, 'rice', 'rice'],
  [40, 'rices', 'ric…'],
  [9, 'rice', '…'],
])('in a width of %i dots, shows "%s" as "%s"', (width, text, shown) => {
  expect(cutAt(width, text).shown).toBe(shown)
})

it('measures ten times as many letters for a text ten times as long, not a hundred times', () => {
  const [short, long] = [1000, 10_000].map(length => cutAt(380, 'a'.repeat(length)).measured)
  expect(long! / short!).toBeLessThan(20)
})
