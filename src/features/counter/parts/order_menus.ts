import type { IconMenu } from '../../../common/ui/buttons/icon_menu'

interface WaysOfReceipt {
  email: () => unknown
  sms: () => unknown
  download: () => unknown
}

/** The ways of a receipt to the customer. */
export const receiptMenu = ({ email, sms, download }: WaysOfReceipt): readonly IconMenu[] => [
  { title: 'ই - মেইল করুন', icon: 'assets/images/email.svg', open: email },
  { title: 'এস এম এস করুন', icon: 'assets/images/sms.svg', open: sms },
  { title: 'রিসিপ্ট ডাউনলোড', icon: 'assets/images/download.svg', open: download },
]

interface Bill {
  isVatOn: boolean | undefined
  /** Of the entry that takes the VAT off. */
  vatOffIcon: 'vat_applicable' | 'vat_not_applicable'
  editDiscount: () => unknown
  setVat: (isOn: boolean) => unknown
}

/** What the bill is made of. */
export const billMenu = ({ isVatOn, vatOffIcon, editDiscount, setVat }: Bill): readonly IconMenu[] => [
  { title: 'ডিসকাউন্ট আপডেট করুন', icon: 'assets/images/ic_discount.svg', open: editDiscount },
  isVatOn
    ? { title: 'ভ্যাট প্রযোজ্য নয়', icon: `assets/images/pos/${vatOffIcon}.svg`, open: () => setVat(false) }
    : { title: 'ভ্যাট প্রযোজ্য', icon: 'assets/images/pos/vat_applicable.svg', open: () => setVat(true) },
]
