/** Returns a token as the accounts service issues it, with its expiry time in whole seconds. */
export function makeToken(secondsToLive: number, now = Date.now()): string {
  const header = { alg: 'none', typ: 'JWT' }
  const payload = { exp: Math.floor(now / 1000) + secondsToLive, jti: crypto.randomUUID() }
  return `${encode(header)}.${encode(payload)}.sandbox`
}

/** Returns the token's expiry time in seconds since 1970. Undefined if the sandbox didn't issue the token. */
export function expiryOf(token: string): number | undefined {
  const [, payload, signature, ...rest] = token.split('.')
  if (!payload || signature !== 'sandbox' || rest.length > 0) return undefined
  try {
    const { exp } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')))
    return Number.isInteger(exp) ? exp : undefined
  } catch {
    return undefined
  }
}

function encode(part: object) {
  return btoa(JSON.stringify(part)).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')
}
