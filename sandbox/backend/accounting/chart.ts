import { iconAddress } from '../pictures.ts'
import { refuse } from '../refuse.ts'

/** The five roots of the chart of accounts, each with its account types. */
const roots = {
  income: {
    name: 'Income',
    name_bn: 'আয়',
    types: [
      ['sales', 'Sales', 'বিক্রি'],
      ['service', 'Service', 'সেবা প্রদান'],
      ['other_income', 'Other income', 'অন্যান্য আয়'],
    ],
  },
  expense: {
    name: 'Expense',
    name_bn: 'ব্যয়',
    types: [
      ['utility', 'Utility', 'ইউটিলিটি বিল'],
      ['rent', 'Rent', 'দোকান ভাড়া'],
      ['salary', 'Salary', 'কর্মচারীর বেতন'],
      ['transport', 'Transport', 'যাতায়াত ও পরিবহন'],
      ['marketing', 'Marketing', 'মার্কেটিং'],
      ['purchase', 'Purchase', 'ক্রয়'],
    ],
  },
  asset: {
    name: 'Asset',
    name_bn: 'সম্পদ',
    types: [
      ['cash', 'Cash', 'ক্যাশ'],
      ['bank', 'Bank', 'ব্যাংক'],
      ['digital', 'Digital', 'ডিজিটাল ওয়ালেট'],
      ['furniture', 'Furniture', 'আসবাবপত্র'],
    ],
  },
  liability: { name: 'Liability', name_bn: 'দায়', types: [['loan', 'Loan', 'ঋণ']] },
  equity: { name: 'Equity', name_bn: 'মালিকানা', types: [['capital', 'Capital', 'মূলধন']] },
} as const

export type Root = keyof typeof roots

/** Account types to which no account can be added. */
const closedTypes = ['sales', 'purchase', 'capital']

export const accountTypes = (Object.keys(roots) as Root[]).flatMap(root =>
  roots[root].types.map(([key, name, name_bn]) => ({
    key,
    name,
    name_bn,
    root_account: root,
    root_account_bn: roots[root].name_bn,
    can_create_account: !closedTypes.includes(key),
    icon: iconAddress(`${key}.svg`),
  })),
)

export const chart = Object.fromEntries(
  (Object.keys(roots) as Root[]).map(root => {
    const { name, name_bn } = roots[root]
    const types = accountTypes.filter(type => type.root_account === root)
    return [root, { key: root, name, name_bn, account_types: types }]
  }),
)

/** The icons for accounts. The module sends back the name of the chosen icon. */
export const icons = [
  ...accountTypes.map(({ key }) => `${key}.svg`),
  'shop.svg',
  'phone.svg',
  'tea.svg',
  'gift.svg',
  'home.svg',
].map(name => ({ name, url: iconAddress(name) }))

export function findType(root: string | undefined, key: string | undefined) {
  return (
    accountTypes.find(type => type.root_account === root && type.key === key) ??
    refuse('The selected account type is invalid.')
  )
}
