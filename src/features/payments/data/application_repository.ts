import { AccountingClient } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentRequest } from '../payment_request'
import { enrollmentService } from './enrollment_service'

export type Checklist = ReturnType<typeof readChecklist>
export type SectionProgress = ReturnType<typeof readSectionProgress>

/** What the back-end says to an application it has taken. */
export type ApplicationAnswer = ReturnType<typeof readApplicationAnswer>

/** What a gateway wants to know of a merchant, how much of it is there, and the application itself. */
export class ApplicationRepository {
  getChecklist(gatewayKey: string): Promise<Checklist> {
    return paymentRequest(
      () => {
        const { checklist, judged } = enrollmentService(gatewayKey)
        return AccountingClient.get(checklist, { key: gatewayKey }, judged)
      },
      reply => reply.object('data', readChecklist),
    )
  }

  submitApplicationPGW(gatewayKey: string): Promise<ApplicationAnswer> {
    return paymentRequest(
      () => AccountingClient.post(partners`merchant-on-boarding/apply`, { key: gatewayKey }),
      readApplicationReply,
    )
  }

  /** The bank's service, "mtb", asks for the code that it has sent to the merchant. */
  submitApplicationQR(gatewayKey: string, code?: { otp: string; reference: string }) {
    const address = gatewayKey === 'mtb' ? partners`mtb-apply` : partners`aamarpay-apply`
    return paymentRequest(
      () => AccountingClient.post(address, { key: gatewayKey, ...code }),
      readApplicationReply,
      [200, 201],
    )
  }
}

const readChecklist = (data: JsonFields) => ({
  categories: data.list('categories', readSectionProgress) ?? [],
  /** 1 when everything is there. */
  can_apply: data.int('can_apply'),
  overall_completion: data.object('overall_completion', readCompletion),
  message: data.object('message', message => ({
    incomplete_message: message.text('incomplete_message') ?? missing(),
    completed_message: message.text('completed_message') ?? missing(),
  })),
})

const readSectionProgress = (category: JsonFields) => ({
  /** "nid_selfie" is the identity check, "documents" the pictures of papers; any other is a form. */
  category_code: category.text('category_code') ?? '',
  categoryId: category.int('categoryId'),
  title: category.object('title', title => title.text('bn')),
  completion_percentage: category.object('completion_percentage', readCompletion),
})

/** The share as a number, and as it is shown. */
const readCompletion = (completion: JsonFields) => ({
  en: completion.real('en') ?? 0,
  bn: completion.text('bn') ?? '',
})

const readApplicationReply = (reply: JsonFields) => reply.object('data', readApplicationAnswer) ?? {}

const readApplicationAnswer = (data: JsonFields): { title?: string; body?: string } => ({
  title: data.text('title'),
  body: data.text('body'),
})
