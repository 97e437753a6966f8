import { Share } from '@capacitor/share'

/**
 * Offers a text to the other apps of the phone; those that know a subject, such as mail, take the title for it. Closing
 * the sheet without a choice is no failure.
 */
export async function shareText(text: string, title?: string): Promise<void> {
  await Share.share({ text, title }).catch(error => console.error(error))
}

/** Offers a file by its address. Here too a closed sheet is no failure, nor is a tap while one is open. */
export async function shareFile(uri: string): Promise<void> {
  await Share.share({ files: [uri] }).catch((error: Error) => {
    if (!/cancel|in progress/i.test(error.message)) throw error
  })
}
