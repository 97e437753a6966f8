import { tileAddress } from './pictures.ts'
import type { Routes } from './routes.ts'

const accounts = [
  { id: 11, key: 'cash', name: 'Cash', name_bn: 'ক্যাশ', account_type: 'cash' },
  { id: 12, key: 'bank', name: 'Bank account', name_bn: 'ব্যাংক একাউন্ট', account_type: 'bank' },
  { id: 13, key: 'mobile_wallet', name: 'Mobile wallet', name_bn: 'মোবাইল ওয়ালেট', account_type: 'digital' },
]

export const accountKeys = accounts.map(account => account.key)

export const cashAccounts: Routes = {
  'GET v2/accounting/cash-accounts': (_, { partnerId }) => ({
    code: 200,
    message: 'Successful',
    data: accounts.map(account => ({
      ...account,
      user_id: partnerId,
      icon: tileAddress(account.name_bn),
      root_account: 'asset',
      type: 'credit',
      editable: false,
      deletable: false,
      visible: true,
      details: null,
      layer: null,
      parent_id: null,
    })),
  }),
}
