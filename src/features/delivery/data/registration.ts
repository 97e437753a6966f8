import type { JsonFields } from '../../../common/api/json_fields'

export type RegistrationInfo = ReturnType<typeof readRegistrationInfo>
export type RegistrationErrors = ReturnType<typeof readRegistrationErrors>

/** What the back-end knows of the shop already, and how the courier can pay it. */
export const readRegistrationInfo = (info: JsonFields) => ({
  mobile_banking_providers: info.texts('mobile_banking_providers') ?? [],
  payment_method_for_bank: info.texts('payment_method_for_bank') ?? [],
  merchant_name: info.text('merchant_name'),
  contact_name: info.text('contact_name'),
  contact_number: info.text('contact_number'),
  business_type: info.text('business_type'),
  address: info.text('address'),
})

/** What is wrong with a field, by its name. */
export const readRegistrationErrors = (errors: JsonFields) => ({
  contact_number: errors.text('contact_number'),
  email: errors.text('email'),
  company_ref_id: errors.text('company_ref_id'),
})

/** The shop as the courier gets to know it. It holds the number of a bank account: never log it. */
export interface Registration {
  merchantName?: string
  merchantMobile?: string
  businessType?: string
  address?: string
  district?: string
  thana?: string
  accountType?: 'mobile' | 'bank'
  /** Who runs the account: a mobile-banking provider, or the key that stands for all banks. */
  paymentMethod?: string | undefined
  accountName?: string
  accountNumber?: string
  bankName?: string
  branchName?: string
  routingNumber?: string
}

export const registrationFields = (shop: Registration) => ({
  name: shop.merchantName,
  business_type: shop.businessType,
  address: shop.address,
  district: shop.district,
  thana: shop.thana,
  fb_page_url: '',
  phone: shop.merchantMobile,
  mobile: shop.merchantMobile,
  payment_method: shop.paymentMethod,
  website: '',
  contact_name: shop.accountName,
  designation: '',
  account_type: shop.accountType,
  account_name: shop.accountName,
  account_number: shop.accountNumber,
  bank_name: shop.bankName,
  branch_name: shop.branchName,
  routing_number: shop.routingNumber,
})
