import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/** Where a drawn receipt lies, and what the back-end says of it. */
export interface Invoice {
  address: string | undefined
  message?: string | undefined
}

/** The receipts of placed orders that the back-end draws and sends. */
export class InvoiceRepository {
  /** Draws it anew. */
  async draw(orderId: string): Promise<Invoice> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/generate-invoice`))
    return { message: reply.text('message'), address: reply.text('invoice') }
  }

  /** As it was when an entry of the order's log was written. */
  async getLogged(orderId: string, logId: number): Promise<Invoice> {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/logs/${logId}/invoice`))
    return { address: reply.text('link') }
  }

  /** Gives the back-end's message. */
  async sendSms(orderId: string): Promise<string | undefined> {
    return acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-sms`)).text('message')
  }

  async sendEmail(orderId: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-email`))
  }
}
