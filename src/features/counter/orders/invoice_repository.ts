import { pos } from '../../../common/api/addresses'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'

/** The address of a receipt that the back-end has drawn, and the back-end's message. */
export interface Invoice {
  address: string | undefined
  message?: string | undefined
}

/** Requests for the receipts of placed orders. The back-end draws and sends them. */
export class InvoiceRepository {
  /** Draws a new receipt from the order's current data. */
  async draw(orderId: string): Promise<Invoice> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/generate-invoice`))
    return { message: reply.text('message'), address: reply.text('invoice') }
  }

  /** Returns the receipt as it was when this entry of the order's log was written. */
  async getLogged(orderId: string, logId: number): Promise<Invoice> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/logs/${logId}/invoice`))
    return { address: reply.text('link') }
  }

  /** Returns the back-end's message. */
  async sendSms(orderId: string): Promise<string | undefined> {
    return requireAccepted(await PosClient.postPatiently(pos`orders/${orderId}/send-sms`)).text('message')
  }

  async sendEmail(orderId: string): Promise<void> {
    requireAccepted(await PosClient.postPatiently(pos`orders/${orderId}/send-email`))
  }
}
