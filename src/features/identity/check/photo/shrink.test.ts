import { expect, it } from 'vitest'
import { shrunkSize } from './shrink'

it.each([
  [4000, 3000, 1024, 768],
  [3000, 4000, 1024, 1365],
  [1920, 1080, 1365, 768],
  [640, 480, 640, 480],
])('shrinks a photo of %i x %i only as far as it stays readable', (width, height, ...shrunk) => {
  expect(Object.values(shrunkSize(width, height))).toEqual(shrunk)
})
