import { type JsonFields, JsonKindError } from '../../../common/api/json_fields'

export type Account = Partial<ReturnType<typeof readAccount>>

export const readAccountListResponse = (fields: JsonFields) => ({
  code: fields.int('code'),
  message: fields.text('message'),
  data: fields.list('data', readAccount),
})

/** A cash account of the shop, from which a purchase can be paid. */
function readAccount(fields: JsonFields) {
  for (const key of ['details', 'layer', 'parent_id']) {
    if (fields.has(key)) throw new JsonKindError(key, 'empty')
  }
  return {
    name: fields.text('name'),
    nameBn: fields.text('name_bn'),
    userId: fields.int('user_id'),
    key: fields.text('key'),
    icon: fields.text('icon'),
    editable: fields.bool('editable'),
    deletable: fields.bool('deletable'),
    visible: fields.bool('visible'),
    rootAccount: fields.text('root_account'),
    accountType: fields.text('account_type'),
    type: fields.text('type'),
    id: fields.int('id'),
  }
}
