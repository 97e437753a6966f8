import { AccountingClient } from '../../../common/api/accounting_client'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentChange, paymentRequest } from '../payment_request'
import { applicationService } from './application_service'

export type Checklist = ReturnType<typeof readChecklist>
export type SectionProgress = ReturnType<typeof readSectionProgress>

/** What the back-end says to an application it has taken. */
export type ApplicationAnswer = ReturnType<typeof readApplicationAnswer>

/** What the bank has sent to the merchant, and the reference that belongs to it. */
export interface OneTimeCode {
  otp: string
  reference: string
}

/** What a gateway wants to know of a merchant, how much of it is there, and the application itself. */
export class ApplicationRepository {
  getChecklist(gatewayKey: string): Promise<Checklist> {
    return paymentRequest(
      () => {
        const { checklist, judged } = applicationService(gatewayKey)
        return AccountingClient.get(checklist, { key: gatewayKey }, judged)
      },
      reply => reply.object('data', readChecklist),
    )
  }

  /** Only the bank's service, "mtb", asks for a code. */
  apply(gatewayKey: string, code?: OneTimeCode): Promise<ApplicationAnswer> {
    return paymentChange(
      () => AccountingClient.post(applicationService(gatewayKey).apply, { key: gatewayKey, ...code }),
      reply => reply.object('data', readApplicationAnswer) ?? {},
    )
  }
}

const readChecklist = (data: JsonFields) => ({
  categories: data.list('categories', readSectionProgress) ?? [],
  /** 1 when everything is there. */
  can_apply: data.int('can_apply'),
  overall_completion: data.object('overall_completion', readCompletion),
  message: data.object('message', message => ({
    incomplete_message: message.text('incomplete_message'),
    completed_message: message.text('completed_message'),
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

const readApplicationAnswer = (data: JsonFields): { title?: string; body?: string } => ({
  title: data.text('title'),
  body: data.text('body'),
})
