import { AccountingClient } from '../../../common/api/accounting_client'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentChange, paymentRequest } from '../payment_request'
import { applicationUrls } from './application_urls'

export type Checklist = ReturnType<typeof readChecklist>
export type SectionProgress = ReturnType<typeof readSectionProgress>

/** The back-end's reply to an accepted application. */
export type ApplicationAnswer = ReturnType<typeof readApplicationAnswer>

/** The code that the bank has sent to the owner, and the reference of this code. */
export interface OneTimeCode {
  otp: string
  reference: string
}

/** Loads the checklist of an application to a gateway, and sends the application. */
export class ApplicationRepository {
  getChecklist(gatewayKey: string): Promise<Checklist> {
    return paymentRequest(
      () => {
        const { checklist, judged } = applicationUrls(gatewayKey)
        return AccountingClient.get(checklist, { key: gatewayKey }, judged)
      },
      reply => reply.object('data', readChecklist),
    )
  }

  /** Only the gateway "mtb" requires a code. */
  apply(gatewayKey: string, code?: OneTimeCode): Promise<ApplicationAnswer> {
    return paymentChange(
      () => AccountingClient.post(applicationUrls(gatewayKey).apply, { key: gatewayKey, ...code }),
      reply => reply.object('data', readApplicationAnswer) ?? {},
    )
  }
}

const readChecklist = (data: JsonFields) => ({
  categories: data.list('categories', readSectionProgress) ?? [],
  /** 1 if the application is complete. */
  can_apply: data.int('can_apply'),
  overall_completion: data.object('overall_completion', readCompletion),
  message: data.object('message', message => ({
    incomplete_message: message.text('incomplete_message'),
    completed_message: message.text('completed_message'),
  })),
})

const readSectionProgress = (category: JsonFields) => ({
  /** "nid_selfie" for the identity check, "documents" for pictures of documents, any other for a form. */
  category_code: category.text('category_code') ?? '',
  categoryId: category.int('categoryId'),
  title: category.object('title', title => title.text('bn')),
  completion_percentage: category.object('completion_percentage', readCompletion),
})

/** Reads a percentage, both as a number and as the text to show. */
const readCompletion = (completion: JsonFields) => ({
  en: completion.real('en') ?? 0,
  bn: completion.text('bn') ?? '',
})

const readApplicationAnswer = (data: JsonFields): { title?: string; body?: string } => ({
  title: data.text('title'),
  body: data.text('body'),
})
