import { textOf } from './call.ts'
import { refuse, refuseByCode } from './refuse.ts'
import type { Routes } from './routes.ts'

/** The shop's online store. */
export interface WebstoreRecord {
  name: string
  url: string
  sub_domain: string
  own_domain: string | null
  is_webstore_published: 0 | 1
}

/** Not published yet, so that sales can also be tried offline. */
export function freshWebstore(): WebstoreRecord {
  return {
    name: 'রহিমা স্টোর',
    url: 'https://shop.example',
    sub_domain: 'rahima-store',
    own_domain: null,
    is_webstore_published: 0,
  }
}

export const webstoreSettings: Routes = {
  'GET pos/v1/webstore-settings': (_, { webstore }) => ({
    message: 'Successful',
    webstore_settings: webstore,
  }),

  /** Changes what is sent and leaves the rest. Only a refusal carries a code. */
  'POST pos/v1/webstore-settings': (call, { webstore, delivery }) => {
    const isPublished = textOf(call, 'is_webstore_published') ?? String(webstore.is_webstore_published)
    if (isPublished !== '0' && isPublished !== '1') refuse('The is webstore published field must be 0 or 1.')
    const charge = textOf(call, 'delivery_charge') ?? String(delivery.charge)
    if (!/^\d+$/.test(charge)) refuse('The delivery charge must be an integer.')
    if (Number(charge) > 1000) refuseByCode('ডেলিভারি চার্জ ১,০০০ টাকার বেশি হতে পারে না।')
    webstore.is_webstore_published = isPublished === '1' ? 1 : 0
    delivery.charge = Number(charge)
    return { message: 'Successful' }
  },
}
