import { AppLauncher } from '@capacitor/app-launcher'

/**
 * Opens a web page in the phone's browser, or a number in its dialler. Throws for any other kind of
 * address, since the addresses come from replies.
 */
export async function openLink(url: string): Promise<void> {
  const { completed } = /^(https?|tel):/i.test(url)
    ? await AppLauncher.openUrl({ url })
    : { completed: false }
  if (!completed) throw new Error(`Could not launch ${url}`)
}

/**
 * Returns true if a web page may be shown in a frame. A page from the module's own origin could access the
 * module. An http page would stay empty, since the module's own page uses https on a phone.
 */
export function canBeFramed(url: string) {
  if (!URL.canParse(url)) return false
  const { protocol, origin } = new URL(url)
  return ['https:', location.protocol].includes(protocol) && origin !== location.origin
}
