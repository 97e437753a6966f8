import Big from 'big.js'
import { notFound, refuseWith403 } from '../refuse.ts'
import { accountTypes, type Root } from './chart.ts'

/** A cash or bank account, or a head of income or expense. */
export interface Account {
  id: number
  key: string
  name: string
  name_bn: string
  icon: string
  root_account: Root
  account_type: string
  /** Negative for an account that began with a debt. */
  opening_balance: number
  editable: boolean
  deletable: boolean
}

export type Kind = 'income' | 'expense' | 'transfer'

export interface Entry {
  id: number
  kind: Kind
  amount: number
  /** The part of the amount that has been paid. The rest is due. */
  cleared: number
  /** The keys of the accounts between which the money moves. One of them can be a head, or `adjustment`. */
  from: string
  to: string
  at: number
  note: string | null
  customerId: string | null
  attachments: string[]
  isFixed?: boolean
}

/** The account types that hold money. */
const cashTypes = ['cash', 'bank', 'digital']

const adjustment = { key: 'adjustment', name: 'Balance adjustment', name_bn: 'ব্যালেন্স অ্যাডজাস্টমেন্ট' }

/** A shop's accounts and entries. All balances are calculated from them. */
export class Book {
  readonly accounts: Account[] = []
  /** Returns the entries of all orders. They are calculated on each call, since orders can change. */
  sales: () => readonly Entry[] = () => []
  readonly #entries = new Map<number, Entry>()
  #lastId = 100

  newId() {
    this.#lastId += 1
    return this.#lastId
  }

  /** Newest first. */
  get entries(): Entry[] {
    return [...this.#entries.values(), ...this.sales()].sort(
      (one, other) => other.at - one.at || other.id - one.id,
    )
  }

  get cashAccounts(): Account[] {
    return this.accounts.filter(
      ({ root_account, account_type }) => root_account === 'asset' && cashTypes.includes(account_type),
    )
  }

  findEntry(id: number): Entry {
    return this.entries.find(entry => entry.id === id) ?? notFound('Entry')
  }

  findAccount(id: number): Account {
    return this.accounts.find(account => account.id === id) ?? notFound('Account')
  }

  /** Returns what a key in an entry refers to: an account, an account type or the adjustment of a balance. */
  party(key: string) {
    const party =
      this.accounts.find(account => account.key === key) ?? accountTypes.find(type => type.key === key)
    if (party) return party
    return key === adjustment.key ? { ...adjustment, icon: '', root_account: undefined } : undefined
  }

  keep(entry: Entry) {
    this.#entries.set(entry.id, entry)
  }

  deleteEntry(id: number) {
    this.findEntry(id)
    this.#entries.delete(id)
  }

  deleteAccount(id: number) {
    const account = this.findAccount(id)
    if (!account.deletable || this.entriesOf(account.key).length > 0) {
      refuseWith403('এই খাতে লেনদেন আছে, তাই ডিলিট করা যাবে না।')
    }
    this.accounts.splice(this.accounts.indexOf(account), 1)
  }

  entriesOf(key: string): Entry[] {
    return this.entries.filter(({ from, to }) => from === key || to === key)
  }

  balanceOf({ key, opening_balance }: Account): number {
    const moves = this.entriesOf(key).map(entry => {
      const moved = entry.kind === 'transfer' ? entry.amount : entry.cleared
      return (entry.to === key ? moved : 0) - (entry.from === key ? moved : 0)
    })
    return sum([opening_balance, ...moves])
  }
}

/** Returns the head of an income or expense. For a transfer, returns the account that receives the money. */
export function headOf({ kind, from, to }: Entry): string {
  return kind === 'income' ? from : to
}

export function sum(amounts: readonly number[]): number {
  return amounts.reduce((total, amount) => total.plus(amount), new Big(0)).toNumber()
}
