import type { IconMenu } from '../../../common/ui/buttons/icon_menu'

/** The ways of a receipt to the customer. */
export const emailEntry: IconMenu = { title: 'ই - মেইল করুন', icon: 'assets/images/email.svg' }
export const smsEntry: IconMenu = { title: 'এস এম এস করুন', icon: 'assets/images/sms.svg' }
export const invoiceEntry: IconMenu = { title: 'রিসিপ্ট ডাউনলোড', icon: 'assets/images/download.svg' }

/** What the bill is made of. */
export const discountEntry: IconMenu = {
  title: 'ডিসকাউন্ট আপডেট করুন',
  icon: 'assets/images/ic_discount.svg',
}
export const vatOnEntry: IconMenu = { title: 'ভ্যাট প্রযোজ্য', icon: 'assets/images/pos/vat_applicable.svg' }
