import { expect, it } from 'vitest'
import '../../../tests/played_phone'
import { compareClocks } from './phone_clock'
import { StoredToken } from './stored_token'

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
])(
  'isValid() checks whether a token with the payload %o is valid for 5 more seconds: %s',
  (payload, holds) => {
    expect(StoredToken.isValid(tokenOf(payload), now)).toBe(holds)
    expect(StoredToken.isValid(tokenOf(payload).replace('e30.', ''), now)).toBe(false)
  },
)

it.each([
  ['ahead', 86_400_000],
  ['behind', -86_400_000],
])('recognises an expired token if the phone’s clock is a day %s', (_, ahead) => {
  const backEndTime = Date.now() - ahead
  compareClocks(new Date(backEndTime).toUTCString())
  for (const left of [60, -60]) {
    const token = tokenOf({ exp: Math.ceil(backEndTime / 1000) + left })
    expect(StoredToken.isValid(token)).toBe(left > 0)
  }
})
