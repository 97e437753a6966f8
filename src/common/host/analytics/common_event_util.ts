import { toJsonText } from '../../api/json_text'
import { LoggerUtil } from '../logger_util'
import { PlatformConnection } from '../platform_connection'
import { PreferenceRepository } from '../preferences/preference_repository'

/** Sends the analytics events of all screens except the books. Never throws. */
export class CommonEventUtil {
  static async logEvent(
    event: string,
    medium: string,
    source: string,
    data: { readonly [name: string]: string | undefined } = {},
  ): Promise<void> {
    const id = await PreferenceRepository.getUserId()
    const attributes = toJsonText({ ...data, source, medium, ...(id === undefined ? {} : { id }), event })
    LoggerUtil.instance.showPrint(`CommonEventUtil::${event}:::${attributes}`)
    await new PlatformConnection().sendData('go_to_clevertap_event', attributes)
  }
}
