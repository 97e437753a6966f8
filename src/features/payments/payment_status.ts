import { JsonFields } from '../../common/api/json_fields'

export type PaymentStatus = ReturnType<typeof readPaymentStatus>

/** How far the merchant has come, in the host's words. */
export function readPaymentStatus(json: unknown) {
  const fields = new JsonFields(json, 'payment status')
  return {
    /** "none", "ekyc_completed", "survey_completed"; any other stands for a merchant who has applied. */
    status: fields.text('status') ?? 'none',
    /** The page that explains the payment services. */
    info_link: fields.text('info_link'),
  }
}
