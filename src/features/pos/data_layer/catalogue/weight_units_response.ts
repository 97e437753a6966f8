/*
 * Reads a reply about weight units out of parsed JSON. The outer reader takes the message and
 * hands `data` to the inner one, which maps each entry of `weight_units`; snake_case names of the
 * reply become camelCase here.
 */
import type { JsonFields } from '../../../../common/api/json_fields'

export interface WeightUnitsResponse {
  message?: string
  data?: WeightUnitData
}

export interface WeightUnitData {
  weightUnits?: WeightUnits[]
  defaultWeightUnitKey?: string
}

export interface WeightUnits {
  bn?: string
  en?: string
  key?: string
}

export function readWeightUnitsResponse(fields: JsonFields): WeightUnitsResponse {
  return { message: fields.text('message'), data: fields.object('data', readWeightUnitData) }
}

function readWeightUnitData(fields: JsonFields): WeightUnitData {
  return {
    weightUnits: fields.list('weight_units', unit => ({
      bn: unit.text('bn'),
      en: unit.text('en'),
      key: unit.text('key'),
    })),
    defaultWeightUnitKey: fields.text('default_weight_unit_key'),
  }
}
