import { type ApiRequest, textOf } from '../api_request.ts'
import { localTime, readLocalTime } from '../local_time.ts'
import { storePicture } from '../pictures.ts'
import { refuse, refuseWith403 } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'
import { answer } from './account_routes.ts'
import type { Entry, Kind } from './book.ts'

/** Returns a handler that adds an entry, or changes the entry whose id is in the path. */
const post = (kind: Kind) => (call: ApiRequest, shop: Shop) => {
  const { book } = shop
  const former = call.params.id === undefined ? undefined : book.findEntry(Number(call.params.id))
  if (former && former.kind !== kind) refuse(`The entry is no ${kind}.`)
  if (former?.isFixed) refuseWith403('এই এন্ট্রি এডিট করা সম্ভব নয়।')
  const entry = readEntry(kind, call, shop, former)
  book.keep(entry)
  return answer({ id: entry.id, amount: entry.amount, source_type: kind, amount_cleared: entry.cleared })
}

export const entryRoutes: Routes = {
  'POST v2/accounting/income': post('income'),
  'POST v2/accounting/income/:id': post('income'),
  'POST v2/accounting/expense': post('expense'),
  'POST v2/accounting/expense/:id': post('expense'),
  'POST v2/accounting/transfer': post('transfer'),
  'POST v2/accounting/transfer/:id': post('transfer'),

  'GET v2/accounting/entries/:id': (call, shop) =>
    answer(inFull(shop.book.findEntry(Number(call.params.id)), shop)),

  'DELETE v2/accounting/entries/:id': (call, { book }) => {
    if (book.findEntry(Number(call.params.id)).isFixed) refuseWith403('এই এন্ট্রি ডিলিট করা সম্ভব নয়।')
    book.deleteEntry(Number(call.params.id))
    return answer(null)
  },
}

/** Reads an entry. A note or customer that isn't sent stays as it was, but pictures are always replaced. */
function readEntry(kind: Kind, call: ApiRequest, shop: Shop, former: Entry | undefined): Entry {
  const amount = readAmount(call, 'amount') ?? refuse('The amount is invalid.')
  const from = textOf(call, 'from_account_key') ?? ''
  const to = textOf(call, 'to_account_key') ?? ''
  for (const key of [from, to]) if (!shop.book.party(key)) refuse('The selected account is invalid.')
  if (amount <= 0 && ![from, to].includes('adjustment')) refuseWith403('টাকার পরিমাণ শূন্য হতে পারে না।')
  const cleared = readAmount(call, 'amount_cleared') ?? amount
  const customerId = textOf(call, 'customer_id') ?? former?.customerId ?? null
  if (customerId !== null && !shop.customers.some(({ id }) => id === customerId)) {
    refuse('The selected customer id is invalid.')
  }
  return {
    id: former?.id ?? shop.book.newId(),
    kind,
    amount,
    cleared,
    from,
    to,
    at: readLocalTime(textOf(call, 'date') ?? '') ?? refuse('The date is invalid.'),
    note: textOf(call, 'note') ?? former?.note ?? null,
    customerId,
    attachments: call.files
      .filter(([name]) => /^attachments\[\d]$/.test(name))
      .map(([, file]) => storePicture(shop.pictures, file)),
  }
}

function readAmount(call: ApiRequest, name: string): number | undefined {
  const text = textOf(call, name)
  if (text === undefined) return undefined
  return text !== '' && Number(text) >= 0 ? Number(text) : refuse(`The ${name} is invalid.`)
}

function inFull(entry: Entry, { book, customers, partnerId }: Shop) {
  const [from, to] = [book.party(entry.from), book.party(entry.to)]
  const customer = customers.find(({ id }) => id === entry.customerId)
  const isChangeable = !entry.isFixed && ![entry.from, entry.to].includes('adjustment')
  return {
    id: entry.id,
    amount: entry.amount,
    amount_cleared: entry.cleared,
    source_type: entry.kind,
    created_from: 'app',
    created_at: isoTime(entry.at),
    updated_at: isoTime(entry.at),
    note: entry.note,
    attachments: entry.attachments,
    debit_account_key: entry.to,
    debit_account_name: to?.name ?? null,
    debit_account_name_bn: to?.name_bn ?? null,
    credit_account_key: entry.from,
    credit_account_name: from?.name ?? null,
    credit_account_name_bn: from?.name_bn ?? null,
    user_id: partnerId,
    customer_id: entry.customerId,
    customer_details: customer && {
      id: Number(customer.id),
      name: customer.name,
      phone: customer.phone,
      image: customer.image,
      is_supplier: Number(customer.isSupplier),
    },
    editable: isChangeable,
    deletable: isChangeable,
  }
}

/** Returns a time such as "2025-07-01T10:20:30". */
export const isoTime = (at: number) => localTime(at).replace(' ', 'T')
