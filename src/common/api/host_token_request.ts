import type { Owner } from '../host/owner'
import { hostTimeLimit } from '../host/platform_connection'
import { withTimeLimit } from '../host/time_limit'
import { NoReply } from './api_failure'
import { HostToken } from './host_token'
import { knownFailures } from './known_failures'
import { network } from './network'
import { requestHeaders } from './request_headers'
import { type Reply, type Request, send } from './send'

/** Sends a request with the host's token. Throws before asking the host if there is no network. */
export async function sendWithHostToken(request: Request, owner: Owner, isAuthorised = true): Promise<Reply> {
  const reply = await send(request, owner, headersOf(isAuthorised), 'manual')
  if (!reply.isFromBackEnd) throw new NoReply(knownFailures.generic)
  return reply
}

async function headersOf(isAuthorised: boolean) {
  try {
    await network.assertOnline()
    return await withTimeLimit(hostTimeLimit, async limit => {
      const token = isAuthorised ? await HostToken.get(limit) : ''
      return requestHeaders(token, isAuthorised, limit)
    })
  } catch (error) {
    console.error(error)
    throw error
  }
}
