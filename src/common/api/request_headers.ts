import type { Patience } from '../host/patience'
import { PlatformConnection } from '../host/platform_connection'

/** Phones put their maker's "™" into the name of their browser, and no request with it would go out. */
const notInHeaders = /[^\x20-\x7e]/g

/**
 * Tells the back-end who is calling, made anew from the host's answers for every request. An authorised request without
 * any token fails here; an empty token goes out as it is.
 */
export async function requestHeaders(token: string | undefined, isAuthorised: boolean, patience: Patience) {
  const host = new PlatformConnection()
  const version = await host.getVersionCode(patience)
  const userId = textOrNothing(await host.getData('get_user_id', patience))
  const userAgent = textOrNothing(await host.getData('to_user_agent', patience))
  const headers: Record<string, string> = { 'portal-name': 'ledgrin-app' }
  if (userId !== undefined) headers['user-id'] = userId
  if (userAgent !== undefined) headers['User-Agent'] = userAgent.replace(notInHeaders, '')
  // The back-end wants a version with every request, also where the host names none.
  headers['version-code'] = version ?? '300602'
  if (isAuthorised) {
    if (token === undefined) throw new Error('neither the host nor this phone has a token')
    headers.Authorization = `Bearer ${token}`
  }
  return headers
}

function textOrNothing(answer: unknown): string | undefined {
  if (answer !== undefined && typeof answer !== 'string')
    throw new TypeError('the host answered with no text')
  return answer
}
