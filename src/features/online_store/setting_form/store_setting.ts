/** A setting that has a form of its own. */
export type StoreSetting = keyof typeof settingTitles

export const settingTitles = {
  name: 'অনলাইন স্টোর নাম',
  address: 'আপনার স্টোরের ঠিকানা',
  link: 'অনলাইন স্টোর লিংক',
  logo: 'অনলাইন স্টোর লোগো',
}
