import { pos } from '../../../common/api/addresses'
import { throwMissing } from '../../../common/api/api_failure'
import { type Fields, formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import {
  type Area,
  type DeliverySettings,
  type RateCard,
  readAreas,
  readDeliverySettings,
  readRateCard,
} from './delivery_replies'
import { bookingFields, type OrderInformation, readOrderInformation } from './order_information'
import {
  type Registration,
  type RegistrationErrors,
  type RegistrationInfo,
  readRegistrationErrors,
  readRegistrationInfo,
  registrationFields,
} from './registration'

/** The requests about delivery by the shop or by the courier. All methods throw if the request fails. */
export class DeliveryRepository {
  async getSettings(): Promise<DeliverySettings> {
    return (await ask(pos`delivery/settings`)).object('data', readDeliverySettings) ?? throwMissing()
  }

  /** Chooses who delivers: "own_delivery" for the shop itself, or the key of a courier. */
  async chooseMethod(vendorName: string | undefined): Promise<void> {
    requireAccepted(await post(pos`delivery/select-method`, { vendor_name: vendorName }))
  }

  /** Sets the charge for the shop's own deliveries, in whole taka. */
  async setOwnCharge(charge: number): Promise<void> {
    requireAccepted(await post(pos`webstore-settings`, { delivery_charge: charge }))
  }

  async getRateCard(): Promise<RateCard | undefined> {
    return (await getWithoutToken(pos`delivery/paperfly-delivery-charge`)).object('data', readRateCard)
  }

  async getDistricts(): Promise<Area[]> {
    return (await getWithoutToken(pos`delivery/district`)).object('districts', readAreas) ?? throwMissing()
  }

  async getThanas(district: string): Promise<Area[]> {
    const reply = await getWithoutToken(pos`delivery/upzillas/${district}/district`)
    return reply.object('upzillas', readAreas) ?? throwMissing()
  }

  async getOrderInformation(orderId: number): Promise<OrderInformation | undefined> {
    const reply = await ask(pos`orders/${orderId}/delivery-information`)
    return reply.object('order_information', readOrderInformation)
  }

  async bookCourier(orderId: number, information: OrderInformation): Promise<void> {
    requireAccepted(await post(pos`delivery/orders`, bookingFields(orderId, information)))
  }

  /** Returns the data for filling in the registration form. Undefined if the back-end has none. */
  async getRegistrationInfo(): Promise<RegistrationInfo | undefined> {
    return (await ask(pos`delivery/registration-info`)).object('info', readRegistrationInfo)
  }

  /** Registers the shop. Returns error messages by field, or undefined if the shop is registered. */
  async register(shop: Registration): Promise<RegistrationErrors | undefined> {
    const reply = await post(pos`delivery/register`, registrationFields(shop))
    const errors = new JsonFields(reply).object('error_messages', readRegistrationErrors)
    if (!errors) requireAccepted(reply)
    return errors
  }
}

const ask = async (url: string) => new JsonFields(await PosClient.get(url))

/** Requests public data, for which no token is sent. */
const getWithoutToken = async (url: string) => new JsonFields(await PosClient.get(url, undefined, false))

const post = (url: string, fields: Fields) => PosClient.post(url, undefined, formOf(fields))
