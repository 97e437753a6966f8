import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { JsonFields } from '../../../common/api/json_fields'
import { dateTimeOf } from '../../../common/formats/dates'
import { LoggerUtil } from '../../../common/host/logger_util'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import { copyText } from '../../../platform/clipboard'
import { askToDownload, download } from '../../../platform/downloads'
import { yieldToBrowser } from '../../../platform/main_thread'
import { shareFile } from '../../../platform/share'
import { paymentFailure } from '../payment_request'
import { FetchedPicture } from './fetched_picture'
import { pictureOf } from './page_picture'

const { showLow, showError } = toasts

/** The state of the page with the payment code that a customer scans. Leaving the page ends the sale. */
export class PaymentCodeState {
  /** The shop's name and number, which the host sends. */
  readonly partner = signal({ name: '', mobile: '' })
  readonly customerPicture: FetchedPicture
  readonly gatewayPicture: FetchedPicture
  readonly #leaving = new OneChange({ hidesProgress: true })
  readonly #saving = new OneChange({
    hidesProgress: true,
    onFailure: error => {
      LoggerUtil.instance.showPrint(`pdf launch error ${error}`)
      showError(paymentFailure)
    },
  })

  constructor(
    private readonly page: Handle,
    private readonly payment: ScreenArguments<'QRDetails'>,
  ) {
    this.customerPicture = new FetchedPicture(payment.customer.image)
    this.gatewayPicture = new FetchedPicture(payment.gateway.icon)
    page.onBack = this.leave
    void this.#askForPartner()
  }

  dispose() {
    this.customerPicture.dispose()
    this.gatewayPicture.dispose()
  }

  /** Ends the sale, which returns to the counter or the order. If neither is open, only this page closes. */
  leave = async () => {
    await this.#leaving.run(() => this.payment.endSale().finally(() => this.page.close()))
  }

  copyId = async () => {
    await copyText(this.payment.code.qr_id ?? '')
    showLow('কপি হয়েছে')
  }

  /** Saves the content as a PDF in the phone's download folder, and offers it to other apps if `isShared`. */
  savePdf = async (content: HTMLElement, isShared: boolean) => {
    await this.#saving.run(async () => {
      // After a first refusal, the phone asks the owner once more.
      if (!(await askToDownload()) && !(await askToDownload())) return showError('পারমিশন দিতে হবে')
      showLow('দয়া করে অপেক্ষা করুন')
      const uri = await this.#save(content)
      if (uri && isShared && this.page.isOpen) await shareFile(uri)
      else if (uri) showLow('সফলভাবে সেভ হয়েছে!')
    })
  }

  async #save(content: HTMLElement): Promise<string | undefined> {
    const { onePagePdf } = await import('./one_page_pdf')
    await Promise.all([this.customerPicture.settled, this.gatewayPicture.settled])
    // Lets the page show the pictures that have just arrived.
    await yieldToBrowser()
    if (!this.page.isOpen) return undefined
    const uri = await download(`${pdfName()}.pdf`, await onePagePdf(await pictureOf(content)))
    LoggerUtil.instance.showPrint(`fullPath ${uri}`)
    return uri
  }

  async #askForPartner() {
    const answer = await new PlatformConnection().getData('get_partner_info')
    try {
      const partner = new JsonFields(JSON.parse(String(answer)), 'partner')
      this.partner.value = { name: partner.text('name') ?? '', mobile: partner.text('mobile') ?? '' }
    } catch {
      // The page is also usable without the shop's name.
    }
  }
}

/** Returns a name such as "QR397". A later code may get the same name and replace the earlier file. */
export function pdfName(now = new Date(), milliseconds = performance.now()): string {
  const microseconds = Math.floor((milliseconds % 1) * 1000)
  const { day, hour, second } = dateTimeOf(now)
  return `QR${day + hour + second + microseconds}`
}
