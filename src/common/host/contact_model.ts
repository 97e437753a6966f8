import { JsonFields } from '../api/json_fields'

/** A customer who was chosen on one of the host's contact pages. */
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
