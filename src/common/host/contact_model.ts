import { JsonFields } from '../api/json_fields'

/** A person as the host's contact screens give him. */
export type ContactModel = Partial<ReturnType<typeof readContactModel>>

export function readContactModel(json: unknown) {
  const fields = new JsonFields(json, 'contact')
  return {
    customer_name: fields.text('customer_name'),
    customer_id: fields.text('customer_id'),
    customer_image: fields.text('customer_image'),
    customer_mobile: fields.text('customer_mobile'),
  }
}
