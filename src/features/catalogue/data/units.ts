import type { JsonFields } from '../../../common/api/json_fields'

/** One entry of the list of selling units. */
export class Units {
  id?: number
  nameBn?: string
  nameEn?: string
}

export const readUnitResponse = (fields: JsonFields) => ({
  code: fields.int('code'),
  message: fields.text('message'),
  units: fields.list('units', readUnits),
})

function readUnits(fields: JsonFields): Units {
  const units = new Units()
  units.id = fields.int('id')
  units.nameBn = fields.text('name_bn')
  units.nameEn = fields.text('name_en')
  return units
}
