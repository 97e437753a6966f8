import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { type Envelope, readEnvelope } from '../../../common/api/envelope'
import { withQuery } from '../../../common/api/form_and_query'
import { isSameText } from '../../../common/api/is_same_text'
import { isJsonObject, JsonFields } from '../../../common/api/json_fields'
import { real } from '../../../common/api/json_text'
import { anyCode, bookRequestBn, getFromBook, getFromBookBn } from './book_request'
import {
  type ChartRoot,
  type Head,
  readAccountIcon,
  readChart,
  readChartRoot,
  readHead,
} from './chart_records'

export interface NewHead {
  name: string
  name_bn: string
  root_account: string
  account_type: string
  /** Never negative. For a debt, `balance_type` is "negative". */
  opening_balance: number
  balance_type: 'positive' | 'negative'
  icon?: string | undefined
}

interface EditedHead extends Pick<NewHead, 'name' | 'name_bn' | 'icon'> {
  /** Negative for a debt. */
  opening_balance: number
}

/**
 * Reads and changes the chart of accounts. A refused change doesn't throw: the caller has to check the
 * code of the reply.
 */
export class ChartRepository {
  getChart = () => getFromBook(accounting`account-types`, reply => reply.object('data', readChart))

  /** Returns a root with its account types. It has no types if the owner may not see them. */
  getRoot = (root: 'income' | 'expense'): Promise<ChartRoot> =>
    getFromBook(
      accounting`account-types?root_account=${root}`,
      reply => {
        const data = reply.int('code') === 200 ? reply.object('data', readChartRoot) : undefined
        return data ?? readChartRoot(new JsonFields({}))
      },
      anyCode,
    )

  /** Returns the heads of one account type. Empty if the back-end refuses the request. */
  getHeads = (root_account: string, account_type: string): Promise<Head[]> =>
    getFromBook(
      withQuery(accounting`accounts`, { root_account, account_type }),
      reply => {
        const heads = reply.list('data', readHead)
        return (reply.int('code') === 200 && heads) || []
      },
      anyCode,
    )

  getIcons = () => getFromBookBn(accounting`icons`, reply => reply.list('data', readAccountIcon))

  /** Adds a head. The reply contains it as `data`. */
  addHead = ({ icon, opening_balance, ...head }: NewHead) => {
    const body = { ...head, opening_balance: real(opening_balance), ...(icon && { icon }) }
    return bookRequestBn(
      () => AccountingClient.post(accounting`accounts`, undefined, body, byCode),
      reply => ({ ...readEnvelope(reply.json), data: readAddedHead(reply.json.data) }),
      anyCode,
    )
  }

  updateHead = (id: number, { name, name_bn, opening_balance, icon }: EditedHead) => {
    const body = {
      name,
      name_bn,
      opening_balance: real(opening_balance),
      ...(icon && { icon }),
    }
    return changeAccount(() => AccountingClient.put(accounting`accounts/${id}`, body))
  }

  /**
   * Finds a new account after the reply to its creation was lost. `known` are the accounts that existed
   * before. Undefined if the account was not created.
   */
  findAdded = async (
    sent: Omit<NewHead, 'icon'>,
    known: readonly Pick<Head, 'id'>[],
  ): Promise<Head | undefined> => {
    const heads = await this.getHeads(sent.root_account, sent.account_type)
    return heads.find(head => isAddedAs(sent)(head) && !known.some(({ id }) => id === head.id))
  }

  /** Deletes a head or a cash account. */
  deleteAccount = (id: number) => changeAccount(() => AccountingClient.delete(accounting`accounts/${id}`))
}

/** Returns the opening balance as the back-end stores it: negative for a debt. */
export const signedBalance = ({
  opening_balance,
  balance_type,
}: Pick<NewHead, 'opening_balance' | 'balance_type'>) =>
  balance_type === 'negative' && opening_balance > 0 ? -opening_balance : opening_balance

/** The reply for a change that needed no request. */
export const nothingToSend: Envelope = { code: 200, message: undefined }

export const isAddedAs =
  (sent: Omit<NewHead, 'icon'>) =>
  ({ name, opening_balance = 0 }: Head) =>
    isSameText(name, sent.name) && opening_balance === signedBalance(sent)

const changeAccount = (call: () => Promise<unknown>) =>
  bookRequestBn(call, reply => readEnvelope(reply.json), anyCode)

const readAddedHead = (data: unknown) => readHead(new ForgivingFields(isJsonObject(data) ? data : {}))

/**
 * Like `JsonFields`, but a field of the wrong kind is undefined instead of an error. For the reply to an
 * added head: the head exists by then, so an unreadable field must not look like a failure.
 */
class ForgivingFields extends JsonFields {
  override int(key: string) {
    return this.real(key)
  }

  override real(key: string) {
    return orAbsent(() => super.real(key))
  }

  override text(key: string) {
    return orAbsent(() => super.text(key))
  }

  override bool(key: string) {
    return orAbsent(() => super.bool(key))
  }
}

function orAbsent<Value>(read: () => Value): Value | undefined {
  try {
    return read()
  } catch {
    return undefined
  }
}
