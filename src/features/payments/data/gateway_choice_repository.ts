import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentRequest } from '../payment_request'

export type SelectableGateway = ReturnType<typeof readSelectableGateway>
type DocumentData = ReturnType<typeof readDocumentData>
export type RequiredDocument = ReturnType<typeof readRequiredDocument>

/** Loads the gateways that the owner can apply for, and the documents that each requires. */
export class GatewayChoiceRepository {
  getGateways(): Promise<SelectableGateway[]> {
    return paymentRequest(
      () => AccountingClient.get(partners`reseller-payment/payment-gateways`, {}, byCode),
      reply => reply.list('data', readSelectableGateway),
    )
  }

  getDocuments(gatewayKey: string): Promise<DocumentData> {
    const query = { key: gatewayKey }
    return paymentRequest(
      () => AccountingClient.get(partners`merchant-on-boarding/required-document-list`, query, byCode),
      reply => reply.object('data', readDocumentData),
    )
  }
}

const readSelectableGateway = (gateway: JsonFields) => ({
  key: gateway.text('key') ?? '',
  name_bn: gateway.text('name_bn') ?? '',
  icon: gateway.text('icon'),
})

const readDocumentData = (data: JsonFields) => ({
  required_documents: data.list('required_documents', readRequiredDocument) ?? [],
  /** The address of the gateway's terms. */
  terms_and_condition: data.text('terms_and_condition'),
})

const readRequiredDocument = (document: JsonFields) => ({
  name_bn: document.text('name_bn') ?? '',
  icon: document.text('icon'),
})
