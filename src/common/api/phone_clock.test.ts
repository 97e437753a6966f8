import { expect, it } from 'vitest'
import { atBackEnd, compareClocks } from './phone_clock'

it.each([0, 600_000, -600_000])("isn't misled by a slow answer on a phone that is %s ms ahead", ahead => {
  const now = Date.now()
  for (const delay of [0, 40_000]) {
    compareClocks(new Date(now - delay - ahead).toUTCString(), now - delay)
    expect(Math.abs(atBackEnd(now) - (now - ahead))).toBeLessThan(2000)
  }
})
