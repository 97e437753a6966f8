import type { Handle } from '../../../app/page_stack'
import { mainService } from '../../../common/api/addresses'
import { OwnerSignedOut } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { HostToken } from '../../../common/api/host_token'
import { JsonFields } from '../../../common/api/json_fields'
import { type Reply, type Request, send, TimeoutError } from '../../../common/api/send'
import { TokenRenewal } from '../../../common/api/token_renewal'
import { LoggerUtil } from '../../../common/host/logger_util'
import { Owner } from '../../../common/host/owner'
import { hostTimeLimit } from '../../../common/host/platform_connection'
import { withTimeLimit } from '../../../common/host/time_limit'
import type { Picture } from '../../../platform/pictures'
import { readCardReply, readFaceReply, readHolderReply } from './identity_replies'
import { Messages } from './messages'
import { Notices } from './notices'

export interface OcrImages {
  front: Picture
  back: Picture
}

/** The dialog or page that is shown until the reply arrives. */
export type ProgressHandle = Pick<Handle, 'isOpen' | 'close'>

/**
 * Sends the three requests of the identity check. Each resolves with a record, even after a failure. Its
 * `code` is that of the reply if the HTTP status is 200, and otherwise the HTTP status. Without a usable
 * reply, `code` is 500 and the owner has already been told.
 */
export class IdentityService {
  /** `waiting` is closed before a failure is shown. If it was closed earlier, no failure is shown. */
  constructor(private readonly waiting: ProgressHandle) {}

  readCard({ front, back }: OcrImages) {
    const body = formOf({ id_front: front, id_back: back })
    return this.#ask({ method: 'POST', url: 'v1/ekyc/nid-ocr-data', body }, readCardReply)
  }

  faceVerification(dob: string, nid: string, selfie: string) {
    const body = formOf({ nid: nid.trim(), person_photo: selfie, dob: dob.trim() })
    return this.#ask({ method: 'POST', url: 'v1/ekyc/face-verification', body }, readFaceReply)
  }

  getHolder(nid: string | undefined) {
    return this.#ask({ method: 'GET', url: 'v1/ekyc/get-user-data', query: { nid } }, readHolderReply)
  }

  async #ask<Answer>(request: Request, read: (fields: JsonFields) => Answer): Promise<Answer> {
    const withoutBody = (code: number, message: string) => read(new JsonFields({ code, message }))
    const reply = await this.#send(request)
    if (!reply) return withoutBody(500, Messages.unableToVerify)
    if (reply.status === 200) {
      try {
        return read(new JsonFields(reply.body))
      } catch {
        // The reply isn't what was asked for, for example the login page of a Wi-Fi.
      }
    }
    return withoutBody(reply.status, reasonPhrases[reply.status] ?? Messages.unableToVerify)
  }

  /** Resolves with undefined after telling the owner why there is no usable reply. */
  async #send(request: Request): Promise<Reply | undefined> {
    let tell: () => Promise<void>
    try {
      const reply = await sendWithValidToken(request)
      if (reply.status < 500) return reply
      tell = () => Notices.apiError(`Error ${reply.status}`, Messages.unableToVerify)
    } catch (error) {
      if (error instanceof OwnerSignedOut) return undefined
      const isSilence = error instanceof Error && error.cause instanceof TimeoutError
      log(`${isSilence ? 'silence' : 'no answer'} | PATH: ${request.url}`)
      tell = isSilence ? Notices.timeout : Notices.noInternet
    }
    if (this.waiting.isOpen) {
      this.waiting.close()
      await tell()
    }
    return undefined
  }
}

/** Sends the request again if the token has expired. All requests share one renewal of the token. */
async function sendWithValidToken(request: Request): Promise<Reply> {
  const renewals = TokenRenewal.of(Owner.current)
  const renewedMeanwhile = renewals.watch()
  const reply = await exchange(request)
  if (reply.status !== 401) return reply
  const renewal = renewedMeanwhile() ?? (await renewals.join())
  return renewal === 'renewed' ? exchange(request) : reply
}

async function exchange({ url: path, ...request }: Request): Promise<Reply> {
  // Only the path is logged, since the query contains the number of the card.
  log(`PATH: ${path} | METHOD: ${request.method}`)
  const sent = { ...request, url: mainService`` + path }
  const reply = await send(sent, Owner.current, headers(), 'manual')
  log(`PATH: ${path} | STATUS CODE: ${reply.status}`)
  return reply
}

async function headers() {
  const token = await withTimeLimit(hostTimeLimit, HostToken.get)
  return { accept: 'application/json', authorization: `Bearer ${token ?? ''}` }
}

const log = (text: string) => LoggerUtil.instance.showPrint(`identity check: ${text}`)

/** The texts of HTTP statuses, which HTTP/2 doesn't send. */
const reasonPhrases: { readonly [status: number]: string } = {
  400: 'Bad Request',
  401: 'Unauthorized',
  402: 'Payment Required',
  403: 'Forbidden',
  404: 'Not Found',
  405: 'Method Not Allowed',
  406: 'Not Acceptable',
  408: 'Request Timeout',
  409: 'Conflict',
  410: 'Gone',
  411: 'Length Required',
  413: 'Content Too Large',
  415: 'Unsupported Media Type',
  422: 'Unprocessable Content',
  423: 'Locked',
  429: 'Too Many Requests',
}
