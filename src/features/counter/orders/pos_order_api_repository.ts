import { acceptedWrite } from '../../../common/api/accepted_write'
import { accountService, pos } from '../../../common/api/addresses'
import { ApiFailure, lateReply } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { Constants } from '../../../common/formats/constants'
import type { Picture } from '../../../platform/pictures'
import { type Partner, readPartner } from '../cart/partner'
import { type QRCodeSliderData, type QRData, readQRCodeSliderData, readQRData } from '../cart/qr_data'
import { readSkus, type Skus } from '../cart/skus'
import { type CustomerListData, readCustomerListData } from './customer_list_data'

/** The counter's side of the back-end. What fails reaches the caller; nothing is tried twice. */
export class PosOrderApiRepository {
  /**
   * Gives the new order's id, however it is written: an order that stands must not count as refused, also when the
   * owner has left meanwhile.
   */
  async postOrderPlace(form: FormData): Promise<string> {
    const reply = await PosClient.post(pos`orders`, undefined, form).catch(lateReply)
    const id = new JsonFields(reply).object('order', order => order.amount('id'))
    if (id !== undefined) return id
    acceptedWrite(reply)
    throw new ApiFailure(Constants.genericError)
  }

  /** Gives the back-end's message. */
  async putOrderUpdate(orderId: string, form: FormData): Promise<string | undefined> {
    return acceptedWrite(await PosClient.put(pos`orders/${orderId}`, form)).text('message')
  }

  /** Without a customer, the order's own is removed. Gives the back-end's message. */
  async putCustomerInfo(orderId: string, customerId: string | undefined): Promise<string | undefined> {
    const form = customerId === undefined ? undefined : formOf({ customer_id: customerId })
    const reply = await PosClient.put(pos`orders/${orderId}/update-customer`, form)
    return acceptedWrite(reply).text('message')
  }

  /** A shop without contacts fails. */
  async getCustomerList(): Promise<CustomerListData[]> {
    const reply = new JsonFields(await PosClient.get(pos`customers`))
    const customers = reply.list('customers', readCustomerListData)
    if (!customers?.length) throw new ApiFailure(Constants.dataError)
    return customers
  }

  async getSkuDetails(skuId: string): Promise<Skus> {
    const reply = new JsonFields(await PosClient.get(pos`skus?skus=[${skuId}]&channel_id=1`))
    return reply.list('skus', readSkus)?.[0] ?? missing()
  }

  async getPartnerProfile(): Promise<Partner> {
    const reply = new JsonFields(await PosClient.get(accountService`v3/profile/me/partner`))
    return reply.object('data', data => data.object('partner', readPartner)) ?? missing()
  }

  /** The code of the shop's own wallet; nothing when it has uploaded none. */
  async getQrCodeData(): Promise<QRData | undefined> {
    return new JsonFields(await PosClient.get(pos`qr-code`)).object('data', readQRData)
  }

  /** Without an account type the request goes out empty, and the back-end keeps what it has. */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    const form = accountType === undefined ? undefined : formOf({ account_type: accountType, image })
    acceptedWrite(await PosClient.post(pos`qr-code`, undefined, form))
  }

  async getQrCodeSliderData(): Promise<QRCodeSliderData | undefined> {
    const reply = new JsonFields(await PosClient.get(pos`slider-details-and-account-types`))
    return reply.object('data', readQRCodeSliderData)
  }
}

function missing(): never {
  throw new ApiFailure(Constants.dataError)
}
