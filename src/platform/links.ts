import { AppLauncher } from '@capacitor/app-launcher'

/**
 * The one way out of the module: a web page in the phone's browser, or a number in its dialler. Addresses come
 * from replies, so every other kind is refused.
 */
export async function openLink(url: string): Promise<void> {
  const { completed } = /^(https?|tel):/i.test(url)
    ? await AppLauncher.openUrl({ url })
    : { completed: false }
  if (!completed) throw new Error(`Could not launch ${url}`)
}

/**
 * Whether a web page may be shown in a frame. One of our own origin could reach out of it into the module, and an
 * unprotected one stays empty in a protected page, as the module is on a phone.
 */
export function isForeignPage(url: string) {
  if (!URL.canParse(url)) return false
  const { protocol, origin } = new URL(url)
  return ['https:', location.protocol].includes(protocol) && origin !== location.origin
}
