/** How a customer can pay, with the names that the shop owner reads. */
export const paymentMethods: Record<string, string> = {
  cod: 'নগদ গ্রহণ',
  payment_link: 'ডিজিটাল পেমেন্ট',
  emi: 'কিস্তি (EMI)',
  qr_payment: 'QR পেমেন্ট',
  qr_code: 'নিজস্ব QR কোড',
}

/** Their money comes when the customer follows the link, scans the code or has signed with the bank. */
export const paidLater: ReadonlySet<string> = new Set(['payment_link', 'emi', 'qr_payment'])
