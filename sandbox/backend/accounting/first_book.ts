import { iconAddress } from '../pictures.ts'
import { type Account, Book, type Entry } from './book.ts'
import type { Root } from './chart.ts'

type FirstAccount = [key: string, root: Root, type: string, name: string, name_bn: string, opening?: number]

const accounts: FirstAccount[] = [
  ['cash', 'asset', 'cash', 'Cash', 'ক্যাশ', 12_000],
  ['bank', 'asset', 'bank', 'Bank account', 'ব্যাংক একাউন্ট', 45_500.5],
  ['mobile_wallet', 'asset', 'digital', 'Mobile wallet', 'মোবাইল ওয়ালেট'],
  ['pos_sales', 'income', 'sales', 'Counter sales', 'দোকানে বিক্রি'],
  ['online_sales', 'income', 'sales', 'Online sales', 'অনলাইন বিক্রি'],
  ['repair', 'income', 'service', 'Repair', 'মেরামত'],
  ['electricity', 'expense', 'utility', 'Electricity', 'বিদ্যুৎ বিল'],
  ['internet', 'expense', 'utility', 'Internet', 'ইন্টারনেট বিল'],
  ['shop_rent', 'expense', 'rent', 'Shop rent', 'দোকান ভাড়া'],
  ['helper', 'expense', 'salary', 'Shop assistant', 'দোকান সহকারী'],
  ['van', 'expense', 'transport', 'Van', 'ভ্যান ভাড়া'],
  ['goods', 'expense', 'purchase', 'Goods', 'পণ্য ক্রয়'],
]

/** Heads with a single old expense each, so that the report has a second page. */
const smallThings: [key: string, type: string, name: string, name_bn: string][] = [
  ['tea', 'marketing', 'Tea for customers', 'কাস্টমারের চা-নাস্তা'],
  ['banner', 'marketing', 'Banner', 'ব্যানার'],
  ['leaflet', 'marketing', 'Leaflets', 'লিফলেট'],
  ['facebook', 'marketing', 'Facebook ads', 'ফেসবুক বিজ্ঞাপন'],
  ['gifts', 'marketing', 'Gifts', 'উপহার'],
  ['water', 'utility', 'Water', 'পানির বিল'],
  ['gas', 'utility', 'Gas', 'গ্যাস বিল'],
  ['phone', 'utility', 'Phone', 'মোবাইল বিল'],
  ['rickshaw', 'transport', 'Rickshaw', 'রিকশা ভাড়া'],
  ['courier', 'transport', 'Courier', 'কুরিয়ার খরচ'],
  ['bonus', 'salary', 'Bonus', 'উৎসব বোনাস'],
  ['guard', 'salary', 'Night guard', 'নৈশ প্রহরী'],
]

/** The built-in accounts, which can't be renamed or deleted. */
const fixed = ['cash', 'pos_sales', 'online_sales', 'goods']

/**
 * A new book repeats these entries, one for every second day until now. In a transfer, `head` is the account
 * that receives the money.
 */
const entries: [kind: Entry['kind'], account: string, head: string, amount: number, cleared?: number][] = [
  ['income', 'cash', 'pos_sales', 1850],
  ['expense', 'cash', 'electricity', 640.5],
  ['income', 'bank', 'online_sales', 3200, 2000],
  ['expense', 'cash', 'van', 150],
  ['transfer', 'cash', 'bank', 1000],
  ['expense', 'bank', 'shop_rent', 8000, 5000],
  ['income', 'cash', 'repair', 450],
  ['expense', 'cash', 'helper', 1200],
]

const photos = [[], [], ['/pictures/receipt.png'], [], [], ['/pictures/receipt.png', '/pictures/shop.png']]
const notes = ['নগদ', null, 'আগামী সপ্তাহে বাকি টাকা দেবেন', null, null]
const twoDays = 48 * 3600_000

export function freshBook(now = Date.now()): Book {
  const book = new Book()
  const heads = smallThings.map(([key, ...head]): FirstAccount => [key, 'expense', ...head])
  book.accounts.push(...[...accounts, ...heads].map(firstAccount))
  for (const [index, [key]] of smallThings.entries()) {
    const at = now - (50 + index) * twoDays
    const paid = { kind: 'expense', from: 'cash', to: key, amount: 100, cleared: 100, at } as const
    book.keep({ ...paid, id: book.newId(), note: null, customerId: null, attachments: [] })
  }
  for (let index = 39; index >= 0; index -= 1) {
    const [kind, account, head, amount, cleared = amount] = entries[index % entries.length]!
    const isIncome = kind === 'income'
    book.keep({
      id: book.newId(),
      kind,
      amount,
      cleared,
      from: isIncome ? head : account,
      to: isIncome ? account : head,
      at: now - index * twoDays - 60_000,
      note: notes[index % notes.length]!,
      customerId: cleared < amount ? '501' : null,
      attachments: photos[index % photos.length]!,
      isFixed: index % 7 === 3,
    })
  }
  return book
}

function firstAccount([key, root, type, name, name_bn, opening = 0]: FirstAccount, index: number): Account {
  return {
    id: 11 + index,
    key,
    name,
    name_bn,
    icon: iconAddress(`${type}.svg`),
    root_account: root,
    account_type: type,
    opening_balance: opening,
    editable: !fixed.includes(key),
    deletable: !fixed.includes(key),
  }
}
