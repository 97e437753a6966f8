import { Share } from '@capacitor/share'

/** Offers a text to the other apps of the phone. Closing the sheet without a choice is no failure. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ text }).catch(error => console.error(error))
}
