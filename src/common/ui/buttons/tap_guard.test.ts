import { expect, it } from 'vitest'
import { TapGuard } from './tap_guard'

it.each([
  { taps: [0, 1500, 2200], passed: [0, 2200] },
  { taps: [0, 1900, 2000], passed: [0, 2000] },
  { taps: [5000, 6999.9, 7000, 8999, 9000], passed: [5000, 7000, 9000] },
])('accepts the taps at $passed ms out of $taps', ({ taps, passed }) => {
  let time = 0
  const guard = new TapGuard(() => time)
  const through = taps.filter(tap => {
    time = tap
    return !guard.isRedundantClick()
  })
  expect(through).toEqual(passed)
})
