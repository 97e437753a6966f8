/** The ways to pay, with the names that are shown to the owner. */
export const paymentMethods: Record<string, string> = {
  cod: 'নগদ গ্রহণ',
  payment_link: 'ডিজিটাল পেমেন্ট',
  emi: 'কিস্তি (EMI)',
  qr_payment: 'QR পেমেন্ট',
  qr_code: 'নিজস্ব QR কোড',
}

/** Ways to pay later: the customer must first follow the link, scan the code or sign at the bank. */
export const paidLater: ReadonlySet<string> = new Set(['payment_link', 'emi', 'qr_payment'])
