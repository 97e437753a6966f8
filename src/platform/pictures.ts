import { Capacitor } from '@capacitor/core'

/** A picture from the host, read once: everything after the bridge works with this record. */
export interface Picture {
  path: string
  name: string
  bytes: Blob
}

/** Nothing when no file lies at the path. */
export async function readPicture(path: string): Promise<Picture | undefined> {
  // An empty path would name this very page.
  if (!path) return undefined
  const response = await fetch(Capacitor.convertFileSrc(path)).catch(() => undefined)
  if (!response?.ok) return undefined
  return { path, name: path.slice(path.lastIndexOf('/') + 1), bytes: await response.blob() }
}
