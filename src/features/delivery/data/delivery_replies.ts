import { throwMissing } from '../../../common/api/api_failure'
import type { JsonFields } from '../../../common/api/json_fields'

export type DeliverySettings = ReturnType<typeof readDeliverySettings>
export type RateCard = ReturnType<typeof readRateCard>
export type Area = ReturnType<typeof readArea>

/** Reads how the shop's online orders are delivered. */
export const readDeliverySettings = (data: JsonFields) => ({
  /** The courier. The module offers only the first one. */
  vendor: data.list('delivery_vendors', readDeliveryVendor)?.[0] ?? throwMissing(),
  /** "own_delivery", or the courier's key. */
  delivery_method: data.text('delivery_method'),
  /** 0 when the shop isn't registered with the courier yet. */
  is_registered_for_delivery: data.int('is_registered_for_delivery'),
  /** The charge for the shop's own deliveries, as it is shown. */
  delivery_charge: String(data.int('delivery_charge') ?? 0),
})

const readDeliveryVendor = (vendor: JsonFields) => ({ bn: vendor.text('bn'), key: vendor.text('key') })

/** Reads the courier's charges. */
export const readRateCard = (data: JsonFields) => ({
  inside_city: data.object('inside_city', readZone),
  outside_city: data.object('outside_city', readZone),
  note: data.text('note'),
  terms_and_condition_link: data.text('terms_and_condition_link'),
})

const readZone = (zone: JsonFields) => ({
  /** The charge for the first kilogram. */
  minimum: zone.amount('minimum'),
  /** The charge for each further kilogram. */
  kg_wise: zone.amount('kg_wise'),
})

export const readAreas = (areas: JsonFields) => areas.list('data', readArea) ?? throwMissing()

/** Reads a district or a thana. Requests refer to it by its `name`. */
const readArea = (area: JsonFields) => ({
  name: area.text('name'),
  display_name: area.text('display_name'),
})
