import { type JsonInput, toJsonText } from '../../api/json_text'
import { LoggerUtil } from '../logger_util'
import { PlatformConnection } from '../platform_connection'

/** Sends an event to the host as JSON text with its name and data. */
export function sendSingleEvent(
  message: 'set_fb_event' | 'set_ekyc_event',
  name: string,
  data: { readonly [name: string]: JsonInput },
): Promise<void> {
  const event = toJsonText({ name, data })
  LoggerUtil.instance.showPrint(event)
  return new PlatformConnection().sendData(message, event)
}
