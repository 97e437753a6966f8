import { PlatformConnection } from '../host/platform_connection'
import type { TimeLimit } from '../host/time_limit'

/** Some phones have a "™" in the name of their browser. A header with that character can't be sent. */
const notInHeaders = /[^\x20-\x7e]/g

/**
 * Returns the headers of one request. The host is asked for the owner's id and the version each time.
 * Throws if an authorised request has no token. An empty token is sent as it is.
 */
export async function requestHeaders(token: string | undefined, isAuthorised: boolean, limit: TimeLimit) {
  const host = new PlatformConnection()
  const version = await host.getVersionCode(limit)
  const userId = optionalText(await host.getData('get_user_id', limit))
  const userAgent = optionalText(await host.getData('to_user_agent', limit))
  const headers: Record<string, string> = { 'portal-name': 'ledgrin-app' }
  if (userId !== undefined) headers['user-id'] = userId
  if (userAgent !== undefined) headers['User-Agent'] = userAgent.replace(notInHeaders, '')
  // The back-end requires a version, even if the host sends none.
  headers['version-code'] = version ?? '300602'
  if (isAuthorised) {
    if (token === undefined) throw new Error('neither the host nor this phone has a token')
    headers.Authorization = `Bearer ${token}`
  }
  return headers
}

function optionalText(answer: unknown): string | undefined {
  if (answer !== undefined && typeof answer !== 'string')
    throw new TypeError('the host answered with no text')
  return answer
}
