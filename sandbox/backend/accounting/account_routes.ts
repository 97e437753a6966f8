import { JsonFields } from '../../../src/common/api/json_fields.ts'
import type { ApiRequest } from '../api_request.ts'
import { orRefuse, refuse, refuseWith403 } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'
import type { Account } from './book.ts'
import { chart, findType, icons } from './chart.ts'

export const accountRoutes: Routes = {
  'GET v2/accounting/account-types': ({ query }) => {
    const root = query.get('root_account')
    return answer(root === null ? chart : (chart[root] ?? refuse('The root account is invalid.')))
  },

  'GET v2/accounting/accounts': ({ query }, { book, partnerId }) => {
    const { key, root_account } = findType(
      query.get('root_account') ?? undefined,
      query.get('account_type') ?? undefined,
    )
    const found = book.accounts.filter(
      account => account.account_type === key && account.root_account === root_account,
    )
    return answer(found.map(account => inFull(account, partnerId)))
  },

  'GET v2/accounting/cash-accounts': (_, { book, partnerId }) =>
    answer(book.cashAccounts.map(account => inFull(account, partnerId))),

  'GET v2/accounting/icons': () => answer(icons),

  'POST v2/accounting/accounts': (call, { book, partnerId }) => {
    const sent = sentFields(call)
    const type = findType(sent.text('root_account'), sent.text('account_type'))
    if (!type.can_create_account) refuseWith403('এই খাতে নতুন অ্যাকাউন্ট যোগ করা যাবে না।')
    const id = book.newId()
    const name = nameIn(sent)
    const opening = openingIn(sent) ?? 0
    const account: Account = {
      id,
      key: `account_${id}`,
      name,
      name_bn: sent.text('name_bn') ?? name,
      icon: iconIn(sent) ?? type.icon,
      root_account: type.root_account,
      account_type: type.key,
      opening_balance: sent.text('balance_type') === 'negative' ? -opening : opening,
      editable: true,
      deletable: true,
    }
    book.accounts.push(account)
    return answer(inFull(account, partnerId))
  },

  'PUT v2/accounting/accounts/:id': (call, { book }) => {
    const account = book.findAccount(Number(call.params.id))
    const sent = sentFields(call)
    const name = nameIn(sent)
    if (!account.editable && name !== account.name) refuseWith403('এই অ্যাকাউন্টটি এডিট করা সম্ভব নয়।')
    Object.assign(account, {
      name,
      name_bn: sent.text('name_bn') ?? account.name_bn,
      icon: iconIn(sent) ?? account.icon,
      opening_balance: openingIn(sent) ?? account.opening_balance,
    })
    return answer(null)
  },

  'DELETE v2/accounting/accounts/:id': (call, { book }) => {
    book.deleteAccount(Number(call.params.id))
    return answer(null)
  },
}

export const answer = (data: unknown) => ({ code: 200, message: 'Successful', data })

function inFull(account: Account, partnerId: Shop['partnerId']) {
  return {
    ...account,
    user_id: partnerId,
    type: 'credit',
    visible: true,
    details: null,
    layer: null,
    parent_id: null,
  }
}

/** Returns the sent fields. A form contains only texts, a JSON body also numbers. */
function sentFields(call: ApiRequest): JsonFields {
  return orRefuse(() => new JsonFields(call.json ?? Object.fromEntries(call.fields)))
}

function nameIn(sent: JsonFields): string {
  const name = orRefuse(() => sent.text('name'))?.trim()
  return name || refuseWith403('খাতের নাম দেয়া বাকি আছে।')
}

function openingIn(sent: JsonFields): number | undefined {
  const text = orRefuse(() => sent.amount('opening_balance'))
  if (text === undefined) return undefined
  return text !== '' && Number.isFinite(Number(text))
    ? Number(text)
    : refuse('The opening balance is invalid.')
}

function iconIn(sent: JsonFields): string | undefined {
  const name = orRefuse(() => sent.text('icon'))
  if (name === undefined) return undefined
  return icons.find(icon => icon.name === name)?.url ?? refuse('The selected icon is invalid.')
}
