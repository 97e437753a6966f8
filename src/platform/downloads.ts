import { Directory, Filesystem } from '@capacitor/filesystem'

/** Whether the module may leave files where their owner finds them. Phones since Android 11 don't ask him. */
export async function askToDownload(): Promise<boolean> {
  return (await Filesystem.requestPermissions()).publicStorage === 'granted'
}

/**
 * Puts a file into the phone's download folder, in place of one with the same name, and gives its address. Where
 * Android keeps apps out of that folder, it goes to the documents.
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
