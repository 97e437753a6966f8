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
  /** Never below zero. */
  opening_balance: number
  /** Whether it begins with money or with a debt. */
  balance_type: 'positive' | 'negative'
  icon?: string | undefined
}

interface EditedHead extends Pick<NewHead, 'name' | 'name_bn' | 'icon'> {
  /** Below zero for a debt. */
  opening_balance: number
}

/** The code in the reply of a change is still to be looked at. */
export class ChartRepository {
  getChart = () => getFromBook(accounting`account-types`, reply => reply.object('data', readChart))

  /** The types under which the head of an entry stands. Whoever may not see them has none. */
  getRoot = (root: 'income' | 'expense'): Promise<ChartRoot> =>
    getFromBook(
      accounting`account-types?root_account=${root}`,
      reply => {
        const data = reply.int('code') === 200 ? reply.object('data', readChartRoot) : undefined
        return data ?? readChartRoot(new JsonFields({}))
      },
      anyCode,
    )

  /** Those under one type of the chart. A refusal counts as none. */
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

  /** Gives the new head too. */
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

  /** A new account whose answer got lost, if it has arrived: it is none of those that were there before. */
  findAdded = async (
    sent: Omit<NewHead, 'icon'>,
    known: readonly Pick<Head, 'id'>[],
  ): Promise<Head | undefined> => {
    const heads = await this.getHeads(sent.root_account, sent.account_type)
    return heads.find(head => isAddedAs(sent)(head) && !known.some(({ id }) => id === head.id))
  }

  /** Of the chart, or a cash account. */
  deleteAccount = (id: number) => changeAccount(() => AccountingClient.delete(accounting`accounts/${id}`))
}

/** As it comes back: below zero for a debt. */
export const signedBalance = ({
  opening_balance,
  balance_type,
}: Pick<NewHead, 'opening_balance' | 'balance_type'>) =>
  balance_type === 'negative' && opening_balance > 0 ? -opening_balance : opening_balance

/** The answer where nothing had to be sent. */
export const nothingToSend: Envelope = { code: 200, message: undefined }

export const isAddedAs =
  (sent: Omit<NewHead, 'icon'>) =>
  ({ name, opening_balance = 0 }: Head) =>
    isSameText(name, sent.name) && opening_balance === signedBalance(sent)

const changeAccount = (call: () => Promise<unknown>) =>
  bookRequestBn(call, reply => readEnvelope(reply.json), anyCode)

const readAddedHead = (data: unknown) => readHead(new ForgivingFields(isJsonObject(data) ? data : {}))

/** For the reply of a change that is done, whatever else can be read in it: a field of another kind is absent. */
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
