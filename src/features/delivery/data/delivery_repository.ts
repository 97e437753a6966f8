import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { missing } from '../../../common/api/api_failure'
import { type Fields, formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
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

/** The back-end's side of home delivery, by the shop itself or by the courier. What fails reaches the caller. */
export class DeliveryRepository {
  async getSettings(): Promise<DeliverySettings> {
    return (await ask(pos`delivery/settings`)).object('data', readDeliverySettings) ?? missing()
  }

  /** "own_delivery", or the key of a courier. */
  async chooseMethod(vendorName: string | undefined): Promise<void> {
    acceptedWrite(await post(pos`delivery/select-method`, { vendor_name: vendorName }))
  }

  /** In whole taka. */
  async setOwnCharge(charge: number): Promise<void> {
    acceptedWrite(await post(pos`webstore-settings`, { delivery_charge: charge }))
  }

  async getRateCard(): Promise<RateCard | undefined> {
    return (await askOpenly(pos`delivery/paperfly-delivery-charge`)).object('data', readRateCard)
  }

  async getDistricts(): Promise<Area[]> {
    return (await askOpenly(pos`delivery/district`)).object('districts', readAreas) ?? missing()
  }

  /** The thanas of a district. */
  async getThanas(district: string): Promise<Area[]> {
    const reply = await askOpenly(pos`delivery/upzillas/${district}/district`)
    return reply.object('upzillas', readAreas) ?? missing()
  }

  async getOrderInformation(orderId: number): Promise<OrderInformation | undefined> {
    const reply = await ask(pos`orders/${orderId}/delivery-information`)
    return reply.object('order_information', readOrderInformation)
  }

  async bookCourier(orderId: number, information: OrderInformation): Promise<void> {
    acceptedWrite(await post(pos`delivery/orders`, bookingFields(orderId, information)))
  }

  /** Nothing of a shop that has to tell everything by itself. */
  async getRegistrationInfo(): Promise<RegistrationInfo | undefined> {
    return (await ask(pos`delivery/registration-info`)).object('info', readRegistrationInfo)
  }

  /** Gives what the courier has against a field; nothing when the shop is registered. */
  async register(shop: Registration): Promise<RegistrationErrors | undefined> {
    const reply = await post(pos`delivery/register`, registrationFields(shop))
    const errors = new JsonFields(reply).object('error_messages', readRegistrationErrors)
    if (!errors) acceptedWrite(reply)
    return errors
  }
}

const ask = async (url: string) => new JsonFields(await PosClient.get(url))

/** What everybody may know is asked for without a token. */
const askOpenly = async (url: string) => new JsonFields(await PosClient.get(url, undefined, false))

const post = (url: string, fields: Fields) => PosClient.post(url, undefined, formOf(fields))
