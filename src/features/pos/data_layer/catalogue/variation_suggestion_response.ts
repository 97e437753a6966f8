import type { JsonFields } from '../../../../common/api/json_fields'

/** Options that other products have, offered while the owner types: colour, size. */
export interface VariationSuggestionResponse {
  message?: string
  options?: Options[]
}

export interface Options {
  id?: number
  name?: string
  values?: Values[]
}

export interface Values {
  id?: number
  name?: string
  details?: Details
  optionId?: number
}

/** What else is known of a value: a colour's code. */
export interface Details {
  code?: string
  type?: string
}

export function readVariationSuggestionResponse(fields: JsonFields): VariationSuggestionResponse {
  return { message: fields.text('message'), options: fields.list('options', readOptions) }
}

function readOptions(fields: JsonFields): Options {
  return { id: fields.int('id'), name: fields.text('name'), values: fields.list('values', readValues) }
}

function readValues(fields: JsonFields): Values {
  return {
    id: fields.int('id'),
    name: fields.text('name'),
    details: fields.object('details', details => ({
      code: details.text('code'),
      type: details.text('type'),
    })),
    optionId: fields.int('option_id'),
  }
}
