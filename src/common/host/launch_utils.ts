import { openLink } from '../../platform/links'
import { latinDigits } from '../formats/amounts'

/** Opens web links and phone numbers in the phone's own apps. Throws if that isn't possible. */
export class LaunchUtils {
  static openUrl = openLink

  static sendCall(phoneNumber: string): Promise<void> {
    return openLink(`tel:${dialledNumber(phoneNumber)}`)
  }
}

/**
 * Returns the number without spaces and dashes, and in Latin digits: "+880 1711-000501" gives
 * +8801711000501. Also removes characters such as "#", which a dialler may run as a command.
 */
export function dialledNumber(phoneNumber = ''): string {
  const digits = latinDigits(phoneNumber).replace(/\D/g, '')
  return phoneNumber.trim().startsWith('+') && digits ? `+${digits}` : digits
}
