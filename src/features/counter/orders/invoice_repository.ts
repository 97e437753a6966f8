import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/** The receipts of placed orders that the back-end draws and sends. */
export class InvoiceRepository {
  /** Draws it anew; `invoice` is its address. */
  async draw(orderId: string) {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/generate-invoice`))
    return { message: reply.text('message'), invoice: reply.text('invoice') }
  }

  /** As it was when an entry of the order's log was written; `link` is its address. */
  async getLogged(orderId: string, logId: number) {
    const reply = new JsonFields(await PosClient.get(pos`orders/${orderId}/logs/${logId}/invoice`))
    return { link: reply.text('link') }
  }

  /** Gives the back-end's message. */
  async sendSms(orderId: string): Promise<string | undefined> {
    return acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-sms`)).text('message')
  }

  async sendEmail(orderId: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`orders/${orderId}/send-email`))
  }
}
