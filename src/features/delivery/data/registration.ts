import type { JsonFields } from '../../../common/api/json_fields'

export type RegistrationInfo = ReturnType<typeof readRegistrationInfo>
export type RegistrationErrors = ReturnType<typeof readRegistrationErrors>

/** Reads the data for filling in the registration form, with the ways in which the courier can pay. */
export const readRegistrationInfo = (info: JsonFields) => ({
  mobile_banking_providers: info.texts('mobile_banking_providers') ?? [],
  payment_method_for_bank: info.texts('payment_method_for_bank') ?? [],
  merchant_name: info.text('merchant_name'),
  contact_name: info.text('contact_name'),
  contact_number: info.text('contact_number'),
  business_type: info.text('business_type'),
  address: info.text('address'),
})

/** Reads the courier's error messages by field. */
export const readRegistrationErrors = (errors: JsonFields) => ({
  contact_number: errors.text('contact_number'),
  email: errors.text('email'),
  company_ref_id: errors.text('company_ref_id'),
})

/** The data for registering the shop with the courier. Never log them: they contain a bank account number. */
export interface Registration {
  merchantName?: string
  merchantMobile?: string
  businessType?: string
  address?: string
  district?: string
  thana?: string
  accountType?: 'mobile' | 'bank'
  /** The provider of a mobile account, or the key that stands for all banks. */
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
