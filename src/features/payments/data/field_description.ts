import { isJsonObject, type JsonFields } from '../../../common/api/json_fields'

export type FieldDescription = ReturnType<typeof readFieldDescription>

/** One field of an application's section, as the back-end describes it. */
export const readFieldDescription = (item: JsonFields) => ({
  input_type: item.text('input_type'),
  label: item.text('label') ?? '',
  /** What a header says. */
  message: item.text('message') ?? '',
  hint: item.text('hint') ?? '',
  /** Under this name the answer is saved. Some names bring rules of their own. */
  id: item.text('id') ?? '',
  error: item.text('error'),
  /** The answer that is there already. An empty one is not the same as none. */
  data: answerOf(item),
  is_editable: item.bool('is_editable') ?? true,
  mandatory: item.bool('mandatory') ?? false,
  /** What may be typed. */
  regex: item.text('regex'),
})

/** Any value may stand there. What no line could show is no answer, and no reason to do without the section. */
function answerOf(item: JsonFields): string | undefined {
  const { data } = item.json
  if (Array.isArray(data)) return data.join(',')
  return isJsonObject(data) ? undefined : item.scalar('data')
}
