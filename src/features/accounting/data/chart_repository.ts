import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { readEnvelope } from '../../../common/api/envelope'
import { withQuery } from '../../../common/api/form_and_query'
import { isJsonObject, JsonFields } from '../../../common/api/json_fields'
import type { Body } from '../../../common/api/send'
import { anyCode, bookRequestBn, getFromBook, getFromBookBn } from './book_request'
import {
  type ChartRoot,
  type Head,
  readAccountIcon,
  readChart,
  readChartRoot,
  readHead,
} from './chart_records'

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
  addHead = (body: Body) =>
    bookRequestBn(
      () => AccountingClient.post(accounting`accounts`, undefined, body, byCode),
      reply => ({ ...readEnvelope(reply.json), data: readAddedHead(reply.json.data) }),
      anyCode,
    )

  updateHead = (id: number, body: Body) =>
    changeAccount(() => AccountingClient.put(accounting`accounts/${id}`, body))

  /** Of the chart, or a cash account. */
  deleteAccount = (id: number) => changeAccount(() => AccountingClient.delete(accounting`accounts/${id}`))
}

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
