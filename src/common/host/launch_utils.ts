import { openLink } from '../../platform/links'

/** Web links and phone numbers, in the app that the phone has for them. What can't be opened fails. */
export class LaunchUtils {
  static openUrl = openLink
  launchURL = openLink

  /** Blanks and dashes stay behind, and so does whatever else a dialler might obey. */
  static sendCall(phoneNumber: string): Promise<void> {
    return openLink(`tel:${phoneNumber.trim().replace(/(?!^\+)\D/g, '')}`)
  }
}
