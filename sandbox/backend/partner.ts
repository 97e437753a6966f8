import type { Routes } from './routes.ts'

/** Who the shop is, as it heads its receipts. */
export const partner: Routes = {
  'GET v3/profile/me/partner': (_, { partnerId }) => ({
    code: 200,
    message: 'Successful',
    data: {
      partner: {
        id: partnerId,
        name: 'রহিমা স্টোর',
        sub_domain: 'rahima-store',
        mobile: '01711000501',
        address: 'বাড়ি ১২, রোড ৫, মিরপুর ১০, ঢাকা',
        is_verified: 1,
      },
    },
  }),
}
