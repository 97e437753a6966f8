import { mainService } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { withValidToken } from '../../../common/api/with_valid_token'
import { getAndRead } from './catalogue_reply'

/** A cash account of the shop, from which a purchase can be paid. In a stored batch, it has only its key. */
export type CashAccount = Partial<ReturnType<typeof readCashAccount>>
export type WeightUnits = ReturnType<typeof readWeightUnits>
export type SuggestedOption = ReturnType<typeof readSuggestedOption>
export type OptionValueDetails = ReturnType<typeof readOptionValueDetails>

/** Requests the choices that the forms of products and stock offer. */
export class FormChoicesRepository {
  async getWeightUnits(): Promise<WeightUnits> {
    const read = (reply: JsonFields) => reply.object('data', readWeightUnits) ?? throwNoData()
    return getAndRead(mainService`/pos/v1/weight-units`, read, false)
  }

  /** Returns the options that other products have, such as colour and size. */
  async getSuggestedOptions(): Promise<SuggestedOption[]> {
    const read = (reply: JsonFields) => reply.list('options', readSuggestedOption) ?? throwNoData()
    return getAndRead(mainService`/pos/v1/options`, read)
  }

  async getCashAccounts(): Promise<CashAccount[]> {
    const reply = await withValidToken(() =>
      StoredTokenClient.get(mainService`v2/accounting/cash-accounts`, true),
    )
    return new JsonFields(reply).list('data', readCashAccount) ?? throwNoData()
  }
}

const readCashAccount = (account: JsonFields) => ({
  key: account.text('key'),
  nameBn: account.text('name_bn'),
  icon: account.text('icon'),
})

const readWeightUnits = (data: JsonFields) => ({
  units: data.list('weight_units', unit => ({ key: unit.text('key'), bn: unit.text('bn') })) ?? [],
  defaultKey: data.text('default_weight_unit_key'),
})

const readSuggestedOption = (option: JsonFields) => ({
  name: option.text('name') ?? '',
  values:
    option.list('values', value => ({
      name: value.text('name') ?? '',
      details: value.object('details', readOptionValueDetails),
    })) ?? [],
})

/** Reads the details of an option value, such as a colour's code. */
const readOptionValueDetails = (details: JsonFields) => ({
  code: details.text('code'),
  type: details.text('type'),
})
