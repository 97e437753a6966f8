import { mainService } from '../../../common/api/addresses'
import { HostToken } from '../../../common/api/host_token'
import { StoredToken } from '../../../common/api/stored_token'
import { TokenRenewal } from '../../../common/api/token_renewal'
import { Owner } from '../../../common/host/owner'
import { MethodChannel } from '../../../platform/method_channel'
import { EventLogger } from '../parts/event_logger'
import { Messages } from './messages'

const channel = new MethodChannel('ekyc_plugin')

/** The host's component that captures the owner's face. It sends requests to the back-end itself. */
export const FaceCapture = {
  configure(token: string) {
    channel.setMethodCallHandler(logProgress).catch(error => console.error(error))
    tell('storeJwt', token)
    tell('baseUrl', mainService``)
    tell('livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials')
  },

  /** Resolves with the component's answer, which `readSelfie` reads. */
  async capture(): Promise<unknown> {
    tell('storeJwt', await validToken())
    return channel.invokeMethod('startFaceVerification').catch(() => Messages.unableToVerify)
  },
}

/** Sends an event for each step of the capture. The method's name is the step; an error also has a text. */
function logProgress(method: string, argument: unknown) {
  EventLogger.log(method, method === 'receive_error' ? { errorMessage: String(argument) } : {})
}

/** Sends a message without waiting for an answer, since messages arrive in the order they were sent. */
function tell(method: string, argument: string) {
  // The error itself isn't logged, since it may contain the token.
  channel.invokeMethod(method, argument).catch(() => console.error(`ekyc_plugin failed at ${method}`))
}

/** Returns the token, renewed if it has expired since the last photo. The face capture can't renew it. */
async function validToken(): Promise<string> {
  const token = (await HostToken.get()) ?? ''
  if (!token || StoredToken.isValid(token)) return token
  await TokenRenewal.of(Owner.current).join()
  return (await HostToken.get()) ?? ''
}
