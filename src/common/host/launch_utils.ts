import { openLink } from '../../platform/links'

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
  const digits = phoneNumber
    .replace(/[০-৯]/g, digit => String('০১২৩৪৫৬৭৮৯'.indexOf(digit)))
    .replace(/\D/g, '')
  return phoneNumber.trim().startsWith('+') && digits ? `+${digits}` : digits
}
