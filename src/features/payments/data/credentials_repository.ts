import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { toJsonText } from '../../../common/api/json_text'
import { PosClient } from '../../../common/api/pos_client'
import { paymentRequest } from '../payment_request'

export type CredentialField = ReturnType<typeof readCredentialField>

/** Loads and saves the owner's credentials at a gateway, with which the back-end takes payments. */
export class CredentialsRepository {
  getFields(gatewayKey: string): Promise<CredentialField[]> {
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/store-configuration`, { key: gatewayKey }, byCode),
      reply => reply.list('data', readCredentialField),
    )
  }

  /** Resolves with true if the gateway has accepted the credentials. */
  async save(
    gatewayKey: string,
    gatewayId: string,
    credentials: ReadonlyMap<string, string>,
  ): Promise<boolean> {
    const form = formOf({ configuration_data: toJsonText(credentials), gateway_id: gatewayId })
    const code = await paymentRequest(
      () => PosClient.post(partners`reseller-payment/store-configuration`, { key: gatewayKey }, form),
      reply => reply.int('code'),
      'any',
    )
    return code === 200 || code === 201
  }
}

const readCredentialField = (field: JsonFields) => ({
  id: field.text('id') ?? '',
  label: field.text('label') ?? '',
  hint: field.text('hint') ?? '',
  message: field.text('message') ?? '',
  error: field.text('error'),
  input_type: field.text('input_type'),
  data: field.text('data') ?? '',
})
