import type { JsonFields } from '../../../common/api/json_fields'

export type WeightUnitsResponse = ReturnType<typeof readWeightUnitsResponse>

export const readWeightUnitsResponse = (fields: JsonFields) => ({
  message: fields.text('message'),
  data: fields.object('data', readWeightUnitData),
})

const readWeightUnitData = (fields: JsonFields) => ({
  weightUnits: fields.list('weight_units', unit => ({
    bn: unit.text('bn'),
    en: unit.text('en'),
    key: unit.text('key'),
  })),
  defaultWeightUnitKey: fields.text('default_weight_unit_key'),
})
