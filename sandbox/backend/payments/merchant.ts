import { refuseWith403 } from '../refuse.ts'

/** How far the shop has come with digital payments. */
export interface Merchant {
  isIdentityChecked: boolean
  isSurveyAnswered: boolean
  gateways: Gateway[]
  /** The reference number of the last code that the bank has sent. */
  codeReference?: string
}

export interface Gateway {
  id: number
  key: string
  name: string
  name_bn: string
  type: 'pgw' | 'qr'
  /** An activated gateway is `inactive` while it is switched off. */
  status: 'unregistered' | 'pending' | 'completed' | 'active' | 'inactive'
  /** The saved answers by field. */
  answers: Record<string, string>
  credentials: Record<string, string>
}

export function freshMerchant(): Merchant {
  const gateways = [
    ['ssl', 'SSL', 'SSL পেমেন্ট', 'pgw'],
    ['bkash', 'Bkash', 'বিকাশ', 'pgw'],
    ['aamarpay', 'Aamarpay', 'আমারপে', 'pgw'],
    ['mtb', 'MTB', 'MTB QR', 'qr'],
    ['shurjopay', 'Shurjopay', 'সূর্যপে', 'pgw'],
  ] as const
  return {
    isIdentityChecked: false,
    isSurveyAnswered: false,
    gateways: gateways.map(([key, name, name_bn, type], index) => ({
      id: index + 1,
      key,
      name,
      name_bn,
      type,
      // This gateway was activated before its credentials were entered.
      status: key === 'aamarpay' ? 'inactive' : 'unregistered',
      answers: {},
      credentials: {},
    })),
  }
}

/** Returns the payment status that the host gets and passes to the module. */
export function paymentStatus({ isIdentityChecked, isSurveyAnswered, gateways }: Merchant) {
  const furthest = ['active', 'completed', 'pending'].find(status =>
    gateways.some(gateway => gateway.status === status),
  )
  const beginning = isSurveyAnswered ? 'survey_completed' : isIdentityChecked ? 'ekyc_completed' : 'none'
  return {
    status: furthest ?? beginning,
    pgw_status: furthest === 'active' ? 1 : 0,
    info_link: 'https://ledgrin.example/payments',
    banner: '',
  }
}

export function gatewayOf(merchant: Merchant, key: string | null | undefined): Gateway {
  return merchant.gateways.find(gateway => gateway.key === key) ?? refuseWith403('গেটওয়েটি পাওয়া যায়নি।')
}
