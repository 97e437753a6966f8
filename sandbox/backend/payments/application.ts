import { type ApiRequest, fileOf, textOf } from '../api_request.ts'
import { storePicture } from '../pictures.ts'
import { refuseWith403 } from '../refuse.ts'
import type { Handler, Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'
import { type Gateway, gatewayOf, type Merchant } from './merchant.ts'
import { type Section, sectionsOf } from './sections.ts'

const successful = { code: 200, message: 'Successful' }

const checklist: Handler = ({ query }, { merchant }) => {
  const gateway = gatewayOf(merchant, query.get('key'))
  const overall = completionOf(merchant, gateway)
  return {
    ...successful,
    data: {
      categories: sectionsOf(gateway.key).map(section => ({
        category_code: section.code,
        categoryId: section.id,
        title: { en: section.code, bn: section.title },
        completion_percentage: percentage(shareOf(merchant, gateway, section)),
      })),
      can_apply: overall === 100 ? 1 : 0,
      overall_completion: percentage(overall),
      message: {
        incomplete_message: 'আবেদন করতে সকল তথ্য প্রদান করুন',
        completed_message: 'সকল তথ্য প্রদান করা হয়েছে। এখন আবেদন করুন।',
      },
    },
  }
}

const readSection: Handler = (call, { merchant }) => {
  const { gateway, section } = sectionOf(call, merchant)
  // A missing document is sent as an empty text, any other missing answer as null.
  const none = (type: string) => (type === 'document' ? '' : null)
  const form_items = section.fields.map(field => ({
    ...field,
    data: gateway.answers[field.id] ?? none(field.input_type),
  }))
  return { ...successful, data: { title: { en: section.code, bn: section.title }, form_items } }
}

const saveSection: Handler = (call, { merchant }) => {
  const { gateway, section } = sectionOf(call, merchant)
  const answers = JSON.parse(textOf(call, 'data') ?? '{}') as Record<string, string>
  const missing = section.fields.find(({ id, mandatory }) => mandatory && !answers[id])
  if (missing) refuseWith403(`${missing.label} আবশ্যক।`)
  for (const { id, input_type } of section.fields) {
    // Documents are uploaded in separate requests.
    if (input_type !== 'document') gateway.answers[id] = answers[id] ?? gateway.answers[id] ?? ''
  }
  return successful
}

const uploadDocument: Handler = (call, { merchant, pictures }) => {
  const { gateway, section } = sectionOf(call, merchant)
  const [id, picture] = [textOf(call, 'document_id'), fileOf(call, 'document')]
  const field = section.fields.find(({ input_type, id: known }) => input_type === 'document' && known === id)
  if (!field || !picture?.size) refuseWith403('ছবিটি পাওয়া যায়নি।')
  gateway.answers[field.id] = storePicture(pictures, picture)
  return successful
}

/** Requests for the forms that a gateway requires, and for applying to it. */
export const applicationRoutes: Routes = {
  'GET v1/partners/merchant-on-boarding/category-list': checklist,
  'GET v1/partners/dynamic-form': checklist,
  'GET v1/partners/merchant-on-boarding/category': readSection,
  'GET v1/partners/dynamic-form/section': readSection,
  'POST v1/partners/merchant-on-boarding/category': saveSection,
  'POST v1/partners/dynamic-form/section': saveSection,
  'POST v1/partners/merchant-on-boarding/document-upload': uploadDocument,
  'POST v1/partners/sections/document-upload': uploadDocument,
  'POST v1/partners/merchant-on-boarding/apply': (call, shop) => apply(call, shop, 'pending'),
  'POST v1/partners/aamarpay-apply': (call, shop) => apply(call, shop, 'pending'),

  'GET v1/partners/mobile': () => ({ ...successful, mobile: '01711000501' }),

  'POST v1/partners/mtb-send-otp': (_, { merchant }) => {
    merchant.codeReference = `R${Number(merchant.codeReference?.slice(1) ?? 1000) + 1}`
    return { ...successful, data: { ResponseCode: '200', ReferenceNum: merchant.codeReference } }
  },

  /** Opens a bank account at once. A code that ends in 0 counts as wrong. */
  'POST v1/partners/mtb-apply': (call, shop) => {
    const [code, reference] = [call.query.get('otp') ?? '', call.query.get('reference')]
    if (!/^\d{5}[1-9]$/.test(code) || reference !== shop.merchant.codeReference) {
      refuseWith403('ও টি পি সঠিক নয়।')
    }
    return apply(call, shop, 'completed')
  },
}

function apply({ query }: ApiRequest, { merchant }: Shop, status: Gateway['status']) {
  const gateway = gatewayOf(merchant, query.get('key'))
  if (completionOf(merchant, gateway) < 100) refuseWith403('সকল তথ্য প্রদান করা হয়নি।')
  gateway.status = status
  const data = { title: 'আবেদন সফল হয়েছে!', body: `${gateway.name_bn}-এর জন্য আপনার আবেদন গ্রহণ করা হয়েছে।` }
  return { ...successful, data }
}

/** Returns the gateway and section. On-boarding requests contain the section's code, all others its id. */
function sectionOf({ query, path }: ApiRequest, merchant: Merchant) {
  const gateway = gatewayOf(merchant, query.get('key'))
  const wanted = query.get('category_code')
  const isById = !path.includes('merchant-on-boarding')
  const section = sectionsOf(gateway.key).find(({ id, code }) => (isById ? String(id) : code) === wanted)
  return { gateway, section: section ?? refuseWith403('ধাপটি পাওয়া যায়নি।') }
}

/** Returns how much of the whole application is complete, in per cent. */
export function completionOf(merchant: Merchant, gateway: Gateway): number {
  const shares = sectionsOf(gateway.key).map(section => shareOf(merchant, gateway, section))
  return Math.round(shares.reduce((sum, share) => sum + share, 0) / shares.length)
}

/** Returns how much of a section is complete, in per cent. Only documents are counted one by one. */
function shareOf(merchant: Merchant, { answers }: Gateway, { code, fields }: Section): number {
  if (code === 'nid_selfie') return merchant.isIdentityChecked ? 100 : 0
  if (code !== 'documents') return fields.some(({ id, mandatory }) => mandatory && !answers[id]) ? 0 : 100
  return Math.round((fields.filter(({ id }) => answers[id]).length / fields.length) * 100)
}

const percentage = (share: number) => ({
  en: share,
  bn: String(share).replace(/\d/g, digit => '০১২৩৪৫৬৭৮৯'[Number(digit)]!),
})
