import { Capacitor } from '@capacitor/core'

/** A picture from the host, read once: everything after the bridge works with this record. */
export interface Picture {
  path: string
  name: string
  bytes: Blob
}

/** Nothing when no file lies at the path. */
export async function readPicture(path: string): Promise<Picture | undefined> {
  // Anything else, such as "Succeed" or an empty text, would name a page of the module.
  if (!path.includes('/')) return undefined
  const response = await fetch(Capacitor.convertFileSrc(withoutMarks(path))).catch(() => undefined)
  if (!response?.ok) return undefined
  return pictureOf(path, response)
}

/** A file may have a "#", "?" or "%" in its name, which mean something else in an address. */
function withoutMarks(path: string) {
  return path.startsWith('/') ? path.split('/').map(encodeURIComponent).join('/') : path
}

/** A picture that the back-end keeps. Fails when it doesn't come. */
export async function fetchPicture(address: string): Promise<Picture> {
  const response = await fetch(address, { signal: AbortSignal.timeout(50_000) })
  if (!response.ok) throw new Error(`no picture came: ${response.status}`)
  return pictureOf(address, response)
}

async function pictureOf(path: string, response: Response): Promise<Picture> {
  return { path, name: path.slice(path.lastIndexOf('/') + 1), bytes: await response.blob() }
}
