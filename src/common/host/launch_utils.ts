import { openLink } from '../../platform/links'
import { dialledNumber } from '../formats/phone_numbers'

/** Opens web links and phone numbers in the phone's own apps. Throws if that isn't possible. */
export class LaunchUtils {
  static openUrl = openLink

  static sendCall(phoneNumber: string): Promise<void> {
    return openLink(`tel:${dialledNumber(phoneNumber)}`)
  }
}
