import { isJsonObject, type JsonObject } from './json_fields'

export class JwtUtils {
  /** What a token says of itself. */
  static parseJwt(token: string): JsonObject {
    const segments = token.split('.')
    if (segments.length !== 3) throw new Error('invalid token')
    const payload: unknown = JSON.parse(decodeBase64(segments[1]!))
    if (!isJsonObject(payload)) throw new Error('invalid payload')
    return payload
  }
}

function decodeBase64(segment: string) {
  if (segment.length % 4 === 1) throw new Error('Illegal base64url string!"')
  const bytes = atob(segment.replaceAll('-', '+').replaceAll('_', '/'))
  return new TextDecoder().decode(Uint8Array.from(bytes, byte => byte.charCodeAt(0)))
}
