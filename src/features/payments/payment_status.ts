import { JsonFields } from '../../common/api/json_fields'

export type PaymentStatus = ReturnType<typeof readPaymentStatus>

/** Reads the host's answer about how far the owner has come with digital payments. */
export function readPaymentStatus(json: unknown) {
  const fields = new JsonFields(json, 'payment status')
  return {
    /** "none", "ekyc_completed" or "survey_completed". Any other text means that the owner has applied. */
    status: fields.text('status') ?? 'none',
    /** The address of the page that explains the payment services. */
    info_link: fields.text('info_link'),
  }
}
