import { Share } from '@capacitor/share'

/**
 * Opens the phone's share sheet for a text. Apps with a subject line, such as mail, use the title for that.
 * Never throws, since closing the sheet without a choice would be an error as well.
 */
export async function shareText(text: string, title?: string): Promise<void> {
  await Share.share({ text, title }).catch(error => console.error(error))
}

/** Opens the share sheet for a file, by its address. Ignores a closed sheet, and a tap while it is open. */
export async function shareFile(uri: string): Promise<void> {
  await Share.share({ files: [uri] }).catch((error: Error) => {
    if (!/cancel|in progress/i.test(error.message)) throw error
  })
}
