/** A way to pay that the payment page offers. */
export interface PaymentOption {
  title: string
  icon: string
}

export const PaymentOption = {
  cash: { title: 'নগদ গ্রহণ', icon: 'assets/images/nagad_payment.svg' },
  digital: { title: 'ডিজিটাল পেমেন্ট', icon: 'assets/images/digital_payment.svg' },
  emi: { title: 'কিস্তি (EMI)', icon: 'assets/images/emi_payment.svg' },
  dueBook: { title: 'বাকির খাতা', icon: 'assets/images/due_tracker_payment.svg' },
  qr: { title: 'আপনার QR কোড সেট করুন', icon: 'assets/images/qr_payment.svg' },
} as const satisfies Record<string, PaymentOption>
