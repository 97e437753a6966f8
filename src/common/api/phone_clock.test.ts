import { expect, it } from 'vitest'
import { atBackEnd, compareClocks } from './phone_clock'

it.each([0, 600_000, -600_000])(
  "estimates the back-end's time after a slow reply if the phone's clock is %s ms ahead",
  ahead => {
    const now = Date.now()
    for (const delay of [0, 40_000]) {
      compareClocks(new Date(now - delay - ahead).toUTCString(), now - delay)
      expect(Math.abs(atBackEnd(now) - (now - ahead))).toBeLessThan(2000)
    }
  },
)
