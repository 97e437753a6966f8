import { isJsonObject, type JsonFields } from '../../../common/api/json_fields'

export type FieldDescription = ReturnType<typeof readFieldDescription>

/** Reads the back-end's description of a field in a section of an application. */
export const readFieldDescription = (item: JsonFields) => ({
  input_type: item.text('input_type'),
  label: item.text('label') ?? '',
  /** The text of a header. */
  message: item.text('message') ?? '',
  hint: item.text('hint') ?? '',
  /** The answer is saved under this id. Some ids have their own rules, see `answerError`. */
  id: item.text('id') ?? '',
  error: item.text('error'),
  /** The stored answer. Drop-down fields treat an empty answer differently from undefined. */
  data: answerOf(item),
  is_editable: item.bool('is_editable') ?? true,
  mandatory: item.bool('mandatory') ?? false,
  /** The pattern of a valid answer. */
  regex: item.text('regex'),
})

/** Returns any value as text. An object counts as no answer, so that the rest of the section can be shown. */
function answerOf(item: JsonFields): string | undefined {
  const { data } = item.json
  if (Array.isArray(data)) return data.join(',')
  return isJsonObject(data) ? undefined : item.scalar('data')
}
