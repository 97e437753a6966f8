import { Directory, Filesystem } from '@capacitor/filesystem'

/** Asks for permission to save files for the owner. Since Android 11, it is granted without a question. */
export async function askToDownload(): Promise<boolean> {
  return (await Filesystem.requestPermissions()).publicStorage === 'granted'
}

/**
 * Saves a file in the phone's download folder, replaces one with the same name, and returns its address. If
 * Android denies access to that folder, saves the file in the documents folder.
 */
export async function download(name: string, content: Blob): Promise<string> {
  const data = await base64Of(content)
  const write = (directory: Directory, path: string) =>
    Filesystem.writeFile({ directory, path, data, recursive: true })
  const { uri } = await write(Directory.ExternalStorage, `Download/${name}`).catch(() =>
    write(Directory.Documents, name),
  )
  return uri
}

function base64Of(content: Blob): Promise<string> {
  const reader = new FileReader()
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}
