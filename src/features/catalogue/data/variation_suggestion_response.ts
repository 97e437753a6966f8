import type { JsonFields } from '../../../common/api/json_fields'

export type VariationSuggestionResponse = ReturnType<typeof readVariationSuggestionResponse>
export type Options = ReturnType<typeof readOptions>
export type Details = ReturnType<typeof readDetails>

/** Options that other products have, offered while the owner types: colour, size. */
export const readVariationSuggestionResponse = (fields: JsonFields) => ({
  message: fields.text('message'),
  options: fields.list('options', readOptions),
})

const readOptions = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  values: fields.list('values', readValues),
})

const readValues = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  details: fields.object('details', readDetails),
  optionId: fields.int('option_id'),
})

/** What else is known of a value: a colour's code. */
const readDetails = (details: JsonFields) => ({ code: details.text('code'), type: details.text('type') })
