import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { readEnvelope } from '../../../common/api/envelope'
import { isJsonObject, JsonFields } from '../../../common/api/json_fields'
import type { Body } from '../../../common/api/send'
import { readExpenseListExpandedModelData } from './account_records'
import { readExpenseListData } from './account_type_records'
import { anyCode, bookRequestBn, getFromBook, getFromBookBn } from './book_request'

export type AccountListMainModelData = ReturnType<typeof readAccountListMainModelData>
export type IconListData = ReturnType<typeof readIconListData>

/** The code in the reply of a change is still to be looked at. */
export class ChartOfAccountRepository {
  fetchaccountListMainData = () =>
    getFromBook(accounting`account-types`, reply => reply.object('data', readAccountListMainModelData))

  getIconsChartOfAccount = () =>
    getFromBookBn(accounting`icons`, reply => reply.list('data', readIconListData))

  /** Gives the new account too. */
  postAddAccount = (body: Body) =>
    bookRequestBn(
      () => AccountingClient.post(accounting`accounts`, undefined, body, byCode),
      reply => ({ ...readEnvelope(reply.json), data: readAddedAccount(reply.json.data) }),
      anyCode,
    )

  putUpdateAccount = (id: number, body: Body) =>
    changeAccount(() => AccountingClient.put(accounting`accounts/${id}`, body))

  deleteAccount = (id: number) => changeAccount(() => AccountingClient.delete(accounting`accounts/${id}`))
}

const changeAccount = (call: () => Promise<unknown>) =>
  bookRequestBn(call, reply => readEnvelope(reply.json), anyCode)

const readAccountListMainModelData = (data: JsonFields) => ({
  income: data.object('income', readExpenseListData),
  expense: data.object('expense', readExpenseListData),
  asset: data.object('asset', readExpenseListData),
  liability: data.object('liability', readExpenseListData),
  equity: data.object('equity', readExpenseListData),
})

/** An icon that an account can bear. Its name is what is sent. */
const readIconListData = (icon: JsonFields) => ({ name: icon.text('name'), url: icon.text('url') })

const readAddedAccount = (data: unknown) =>
  readExpenseListExpandedModelData(new ForgivingFields(isJsonObject(data) ? data : {}))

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
