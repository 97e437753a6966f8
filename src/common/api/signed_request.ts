import type { Owner } from '../host/owner'
import { withPatience } from '../host/patience'
import { hostPatience } from '../host/platform_connection'
import { NoAnswer } from './api_failure'
import { HostToken } from './host_token'
import { knownFailures } from './known_failures'
import { network } from './network'
import { requestHeaders } from './request_headers'
import { type Reply, type Request, send } from './send'

/** Sends a request with the host's token. Throws before asking the host if there is no network. */
export async function sendSigned(request: Request, owner: Owner, isAuthorised = true): Promise<Reply> {
  const reply = await send(request, owner, headersOf(isAuthorised), 'manual')
  if (!reply.isAnswer) throw new NoAnswer(knownFailures.generic)
  return reply
}

async function headersOf(isAuthorised: boolean) {
  try {
    await network.insist()
    return await withPatience(hostPatience, async patience => {
      const token = isAuthorised ? await HostToken.get(patience) : ''
      return requestHeaders(token, isAuthorised, patience)
    })
  } catch (error) {
    console.error(error)
    throw error
  }
}
