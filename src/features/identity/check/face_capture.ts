import { MethodChannel } from '../../../platform/method_channel'
import type { EkycConfig } from './ekyc_config'
import { Messages } from './messages'

const channel = new MethodChannel('ekyc_plugin')

/** The native half of the identity check, which captures the owner's face. */
export const FaceCapture = {
  /** It reports its progress by method names, and a failure with its text. */
  setMethodHandler(logEvent: EkycConfig['logEvent']) {
    channel
      .setMethodCallHandler((method, argument) => {
        if (method === 'receive_error') logEvent(method, { errorMessage: String(argument) })
        else logEvent(method)
      })
      .catch(error => console.error(error))
  },

  /** Messages arrive in the order sent, so nobody has to wait for the answer. */
  sendData(method: 'storeJwt' | 'baseUrl' | 'livelinessEndpoint', argument: string) {
    // Not the error itself: it may repeat the token.
    channel.invokeMethod(method, argument).catch(() => console.error(`ekyc_plugin failed at ${method}`))
  },

  /** The captured face, as `readSelfie` takes it. */
  getData: (): Promise<unknown> =>
    channel.invokeMethod('startFaceVerification').catch(() => Messages.unableToVerify),
}
