/** A field of an application, as the module gets it. The reply adds the saved answer as `data`. */
export interface Field {
  input_type: string
  id: string
  label: string
  hint?: string
  message?: string
  error?: string
  mandatory?: boolean
  is_editable?: boolean
  regex?: string
}

export interface Section {
  id: number
  code: string
  title: string
  fields: Field[]
}

const header = (message: string): Field => ({ input_type: 'header', id: '', label: '', message })
const text = (id: string, label: string, rules: Partial<Field> = {}): Field => ({
  input_type: 'text',
  id,
  label,
  hint: label,
  ...rules,
})
const choice = (id: string, label: string): Field => ({ input_type: 'dropdown', id, label })

export const documents: Field[] = [
  { input_type: 'document', id: 'trade_license', label: 'ট্রেড লাইসেন্স' },
  { input_type: 'document', id: 'bank_statement_email', label: 'ব্যাংক স্টেটমেন্ট' },
]

const identity: Section = { id: 1, code: 'nid_selfie', title: 'NID ভেরিফিকেশন', fields: [] }
const papers: Section = { id: 9, code: 'documents', title: 'প্রয়োজনীয় ডকুমেন্ট', fields: documents }

/** The sections for most gateways. */
const onBoarding: Section[] = [
  identity,
  {
    id: 2,
    code: 'business',
    title: 'ব্যবসার তথ্য',
    fields: [
      header('ব্যবসার পরিচিতি'),
      text('shop_name', 'দোকানের নাম', { mandatory: true, error: 'দোকানের নাম আবশ্যক' }),
      text('email', 'ইমেইল', { mandatory: true }),
      text('tin_no', 'টিন নাম্বার'),
      text('mobile', 'মোবাইল নাম্বার', { regex: '^[0-9]{1,11}' }),
      text('website_pin', 'ওয়েবসাইট পিন', { input_type: 'password' }),
      choice('business_type', 'ব্যবসার ধরণ'),
      { input_type: 'date_picker', id: 'ownerDOB', label: 'জন্ম তারিখ', hint: 'জন্ম তারিখ', is_editable: true },
      { input_type: 'division_district_thana', id: 'address', label: 'ঠিকানা' },
      { input_type: 'document', id: 'shop_photo', label: 'দোকানের ছবি' },
    ],
  },
  papers,
]

/** The sections for the bank, and for a gateway that works the same way. */
const dynamicForm: Section[] = [
  identity,
  {
    id: 3,
    code: 'account',
    title: 'অ্যাকাউন্টের তথ্য',
    fields: [
      text('accountName', 'অ্যাকাউন্টের নাম', { mandatory: true }),
      choice('tradeLicenseExists', 'ট্রেড লাইসেন্স আছে?'),
      choice('nomineeRelation', 'নমিনির সাথে সম্পর্ক'),
      choice('presentDivision', 'বিভাগ'),
    ],
  },
  papers,
]

export function sectionsOf(gatewayKey: string): Section[] {
  return ['mtb', 'aamarpay'].includes(gatewayKey) ? dynamicForm : onBoarding
}
