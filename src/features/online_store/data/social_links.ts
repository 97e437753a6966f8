import type { JsonFields } from '../../../common/api/json_fields'

/** The shop's social media pages, WhatsApp number and email address. */
export type SocialLinks = ReturnType<typeof readSocialLinks>

export const readSocialLinks = (fields: JsonFields) => ({
  facebook: fields.text('facebook'),
  instagram: fields.text('instagram'),
  whatsapp: fields.text('whatsapp'),
  youtube: fields.text('youtube'),
  email: fields.text('email'),
})
