/** The back-end's ids of the sales channels. */
export const counterChannel = '1'
export const onlineStoreChannel = '2'

/** Returns the name of a channel for the owner. All channels but the counter count as the online store. */
export function channelName(channelId: string): string {
  return channelId === counterChannel ? 'বেচা-বিক্রি' : ' অনলাইন স্টোর'
}
