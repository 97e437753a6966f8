import type { Routes } from './routes.ts'

/** The request for the shop's name and address, which are printed on receipts. */
export const partner: Routes = {
  'GET v3/profile/me/partner': (_, { partnerId, webstore }) => ({
    code: 200,
    message: 'Successful',
    data: {
      partner: {
        id: partnerId,
        name: webstore.name,
        sub_domain: webstore.sub_domain,
        mobile: '01711000501',
        address: webstore.address,
        is_verified: 1,
      },
    },
  }),
}
