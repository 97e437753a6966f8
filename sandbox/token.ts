/** A token as the accounts service issues it: three parts, the moment it ends as whole seconds. */
export function makeToken(secondsToLive: number, now = Date.now()): string {
  const header = { alg: 'none', typ: 'JWT' }
  const payload = { exp: Math.floor(now / 1000) + secondsToLive, jti: crypto.randomUUID() }
  return `${encode(header)}.${encode(payload)}.sandbox`
}

/** Seconds since 1970 at which the token ends; nothing when it is no token of ours. */
export function endOfToken(token: string): number | undefined {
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
