import { mainService } from '../../../common/api/addresses'
import { HostToken } from '../../../common/api/host_token'
import { KeptToken } from '../../../common/api/kept_token'
import { TokenRenewal } from '../../../common/api/token_renewal'
import { Owner } from '../../../common/host/owner'
import { MethodChannel } from '../../../platform/method_channel'
import { EventLogger } from '../parts/event_logger'
import { Messages } from './messages'

const channel = new MethodChannel('ekyc_plugin')

/** The phone's half of the identity check, which captures the owner's face. It asks the back-end by itself. */
export const FaceCapture = {
  introduce(token: string) {
    channel.setMethodCallHandler(logProgress).catch(error => console.error(error))
    tell('storeJwt', token)
    tell('baseUrl', mainService``)
    tell('livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials')
  },

  /** The captured face, as `readSelfie` takes it. */
  async capture(): Promise<unknown> {
    tell('storeJwt', await goodToken())
    return channel.invokeMethod('startFaceVerification').catch(() => Messages.unableToVerify)
  },
}

/** It reports its progress by method names, and a failure with its text. */
function logProgress(method: string, argument: unknown) {
  EventLogger.buildEvent(method, method === 'receive_error' ? { errorMessage: String(argument) } : {})
}

/** Messages arrive in the order sent, so nobody has to wait for the answer. */
function tell(method: string, argument: string) {
  // Not the error itself: it may repeat the token.
  channel.invokeMethod(method, argument).catch(() => console.error(`ekyc_plugin failed at ${method}`))
}

/** The phone's half can't renew a token that has run out since the card was photographed. */
async function goodToken(): Promise<string> {
  const token = (await HostToken.get()) ?? ''
  if (!token || KeptToken.isGood(token)) return token
  await TokenRenewal.of(Owner.current).join()
  return (await HostToken.get()) ?? ''
}
