import { expect, it } from 'vitest'
import '../../../tests/played_phone'
import { KeptToken } from './kept_token'
import { compareClocks } from './phone_clock'

const now = Date.UTC(2026, 0, 5, 10)
const seconds = now / 1000
const tokenOf = (payload: unknown) =>
  `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.signature`

it.each([
  [{ exp: seconds + 5 }, true],
  [{ exp: seconds + 4 }, false],
  [{ name: 'চায়ের দোকান ÿ?>', exp: seconds + 60 }, true],
  [{ exp: `${seconds + 60}` }, false],
  [{}, false],
  [[seconds + 60], false],
])('a token that says %o holds for another 5 seconds: %s', (payload, holds) => {
  expect(KeptToken.isGood(tokenOf(payload), now)).toBe(holds)
  expect(KeptToken.isGood(tokenOf(payload).replace('e30.', ''), now)).toBe(false)
})

it('renews no good token because the phone is a day ahead', () => {
  const backEndTime = Date.now() - 86_400_000
  compareClocks(new Date(backEndTime).toUTCString())
  const token = tokenOf({ exp: Math.ceil(backEndTime / 1000) + 60 })
  expect(KeptToken.isGood(token)).toBe(true)
})
