import { Capacitor } from '@capacitor/core'

/** A picture with its content, from the phone or from the back-end. */
export interface Picture {
  path: string
  name: string
  bytes: Blob
}

/** Reads a picture from the phone. Undefined if there is no file at the path. */
export async function readPicture(path: string): Promise<Picture | undefined> {
  // The host may also send "Succeed" or an empty text, which would be the address of a page of the module.
  if (!path.includes('/')) return undefined
  const response = await fetch(Capacitor.convertFileSrc(encodePath(path))).catch(() => undefined)
  if (!response?.ok) return undefined
  return pictureOf(path, response)
}

/** Encodes "#", "?" and "%" in the names of files and folders, which have another meaning in an address. */
function encodePath(path: string) {
  return path.startsWith('/') ? path.split('/').map(encodeURIComponent).join('/') : path
}

/** Loads a picture from the back-end. Throws if that fails. */
export async function fetchPicture(address: string): Promise<Picture> {
  const response = await fetch(address, { signal: AbortSignal.timeout(50_000) })
  if (!response.ok) throw new Error(`no picture came: ${response.status}`)
  return pictureOf(address, response)
}

async function pictureOf(path: string, response: Response): Promise<Picture> {
  return { path, name: path.slice(path.lastIndexOf('/') + 1), bytes: await response.blob() }
}
