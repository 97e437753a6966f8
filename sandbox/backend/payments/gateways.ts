import { textOf } from '../api_request.ts'
import { tileAddress } from '../pictures.ts'
import { refuseWith403 } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { completionOf } from './application.ts'
import { type Gateway, gatewayOf } from './merchant.ts'
import { documents } from './sections.ts'
import { termsAddress } from './terms.ts'

const successful = { code: 200, message: 'Successful' }

/** Requests for the payment gateways, the documents that they require, and the shop's credentials. */
export const gatewayRoutes: Routes = {
  'GET v1/partners/reseller-payment/payment-gateways': ({ query }, { merchant }) => {
    const list = merchant.gateways.map(gateway => ({
      id: gateway.id,
      name: gateway.name,
      key: gateway.key,
      name_bn: gateway.name_bn,
      icon: tileAddress(gateway.name, 120, 96, 'account_balance'),
      status: gateway.status,
      type: gateway.type,
      ...(query.get('completion') === '1' && { completion: completionOf(merchant, gateway) }),
    }))
    const withBanner = { list_banner: tileAddress('Payments', 720, 216), payment_gateway_list: list }
    return { ...successful, data: query.get('banner') === '1' ? withBanner : list }
  },

  'GET v1/partners/reseller-payment/pgw-details': ({ query }, { merchant }) => ({
    ...successful,
    data: detailsOf(gatewayOf(merchant, query.get('key'))),
  }),

  'GET v1/partners/merchant-on-boarding/required-document-list': (call, { merchant }) => {
    const { key } = gatewayOf(merchant, call.query.get('key'))
    return {
      ...successful,
      data: {
        required_documents: documents.map(({ label, id }) => ({
          name: id,
          name_bn: label,
          icon: tileAddress(id, 120, 120),
        })),
        terms_and_condition: termsAddress(call, key),
      },
    }
  },

  'GET v1/partners/reseller-payment/store-configuration': ({ query }, { merchant }) => {
    const { credentials } = gatewayOf(merchant, query.get('key'))
    return {
      ...successful,
      data: credentialFields.map(field => ({ ...field, data: credentials[field.id] ?? '' })),
    }
  },

  'POST v1/partners/reseller-payment/store-configuration': (call, { merchant }) => {
    const gateway = gatewayOf(merchant, call.query.get('key'))
    const credentials = JSON.parse(textOf(call, 'configuration_data') ?? '{}') as Record<string, string>
    const isWhole = credentialFields.every(({ id }) => credentials[id])
    if (textOf(call, 'gateway_id') !== String(gateway.id) || !isWhole) refuseWith403('তথ্য অসম্পূর্ণ।')
    if (Object.values(credentials).includes('wrong')) refuseWith403('আইডি বা পাসওয়ার্ড সঠিক নয়।')
    Object.assign(gateway, { credentials, status: isActivated(gateway) ? gateway.status : 'active' })
    return successful
  },

  'POST v1/partners/reseller-payment/update-status': (call, { merchant }) => {
    const gateway = gatewayOf(merchant, call.query.get('key'))
    const status = textOf(call, 'status')
    if (textOf(call, 'gateway_id') !== String(gateway.id) || !isActivated(gateway)) {
      refuseWith403('গেটওয়েটি পাওয়া যায়নি।')
    }
    if (status === '1' && !gateway.credentials.password) refuseWith403('আগে আইডি ও পাসওয়ার্ড দিন।')
    gateway.status = status === '1' ? 'active' : 'inactive'
    return successful
  },
}

const isActivated = ({ status }: Gateway) => status === 'active' || status === 'inactive'

const credentialFields = [
  {
    id: 'storeId',
    label: 'স্টোর আইডি',
    hint: 'স্টোর আইডি লিখুন',
    message: 'গেটওয়ের ইমেইলে আইডিটি পাবেন।',
    error: 'স্টোর আইডি আবশ্যক',
    input_type: 'text',
    mandatory: true,
  },
  {
    id: 'password',
    label: 'পাসওয়ার্ড',
    hint: 'পাসওয়ার্ড লিখুন',
    message: '',
    input_type: 'password',
    mandatory: true,
  },
]

function detailsOf(gateway: Gateway) {
  const { id, key, name_bn, status } = gateway
  return {
    banner: tileAddress(name_bn, 720, 360, 'account_balance'),
    faq: ['আবেদন সম্পন্ন করুন।', 'অনুমোদনের জন্য অপেক্ষা করুন।', 'পেমেন্ট নেওয়া শুরু করুন।'],
    status,
    disclaimer_message: 'আপনার আবেদনটি যাচাই করা হচ্ছে।',
    how_to_use_link: 'https://ledgrin.example/payments/how-to',
    payment_service_info_link: 'https://ledgrin.example/payments',
    ...(isActivated(gateway) && { pgw_status: status === 'active' ? 1 : 0, pgw_merchant_id: `M-${id}04417` }),
    details: {
      id,
      key,
      name_bn,
      icon: tileAddress(name_bn, 120, 96, 'account_balance'),
      ...(key === 'mtb' && {
        mid: '000310004417',
        account_number: '0012-0310-004417',
        name: 'রহিমা স্টোর',
        branch_name: 'মিরপুর শাখা',
      }),
    },
  }
}
