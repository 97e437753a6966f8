/** Where an order came from, as the back-end numbers it, with the name that the owner reads. */
export const counterChannel = '1'
export const onlineStoreChannel = '2'

/** Whatever isn't sold at the counter counts as online. */
export function channelName(channelId: string): string {
  return channelId === counterChannel ? 'বেচা-বিক্রি' : ' অনলাইন স্টোর'
}
