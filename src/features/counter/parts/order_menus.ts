import type { MenuEntry } from '../../../common/ui/buttons/icon_menu'

interface WaysOfReceipt {
  email: () => unknown
  sms: () => unknown
  download: () => unknown
}

/** Returns the menu that sends the receipt to the customer or downloads it. */
export const receiptMenu = ({ email, sms, download }: WaysOfReceipt): readonly MenuEntry[] => [
  { title: 'ই - মেইল করুন', icon: 'assets/images/email.svg', open: email },
  { title: 'এস এম এস করুন', icon: 'assets/images/sms.svg', open: sms },
  { title: 'রিসিপ্ট ডাউনলোড', icon: 'assets/images/download.svg', open: download },
]

interface Bill {
  isVatOn: boolean | undefined
  /** The icon of the entry that removes the VAT. */
  vatOffIcon: 'vat_applicable' | 'vat_not_applicable'
  editDiscount: () => unknown
  setVat: (isOn: boolean) => unknown
}

/** Returns the menu that changes the discount and the VAT. */
export const billMenu = ({ isVatOn, vatOffIcon, editDiscount, setVat }: Bill): readonly MenuEntry[] => [
  { title: 'ডিসকাউন্ট আপডেট করুন', icon: 'assets/images/ic_discount.svg', open: editDiscount },
  isVatOn
    ? { title: 'ভ্যাট প্রযোজ্য নয়', icon: `assets/images/pos/${vatOffIcon}.svg`, open: () => setVat(false) }
    : { title: 'ভ্যাট প্রযোজ্য', icon: 'assets/images/pos/vat_applicable.svg', open: () => setVat(true) },
]
