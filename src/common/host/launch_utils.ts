import { openLink } from '../../platform/links'
import { latinDigits } from '../formats/amounts'

/** Web links and phone numbers, in the app that the phone has for them. What can't be opened fails. */
export class LaunchUtils {
  static openUrl = openLink

  static sendCall(phoneNumber: string): Promise<void> {
    return openLink(`tel:${dialledNumber(phoneNumber)}`)
  }
}

/**
 * What a dialler can dial of a number as people write it: "+880 1711-000501" gives +8801711000501, and Bengali digits
 * give the same. Whatever else it might obey stays behind.
 */
export function dialledNumber(phoneNumber = ''): string {
  const digits = latinDigits(phoneNumber).replace(/\D/g, '')
  return phoneNumber.trim().startsWith('+') && digits ? `+${digits}` : digits
}
