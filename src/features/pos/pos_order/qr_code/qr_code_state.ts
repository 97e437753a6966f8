import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { realText } from '../../../../common/api/json_text'
import { Constants } from '../../../../common/formats/constants'
import { dateTimeOf, dateTimeText } from '../../../../common/formats/date_util'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { shareText } from '../../../../platform/share'
import { PosPreferenceRepository } from '../../data_layer/order_journey/pos_preference_repository'
import type { QRData } from '../../data_layer/order_journey/qr_data'
import { QRCodePresenter } from './qr_code_presenter'

/** Payment by the shop's own QR code: the customer scans it, the seller confirms. */
export class QRCodeState {
  readonly isLoading = signal(true)
  readonly qrData = signal<QRData>({})
  /** ৳১৫০.০ */
  readonly amount: string
  readonly #presenter = new QRCodePresenter()

  constructor(
    private readonly page: Handle<boolean>,
    amount: number,
  ) {
    this.amount = Constants.currency + NumberFormatterUtil.convertStringNumberIntoBangali(realText(amount))
  }

  load = async () => {
    this.isLoading.value = true
    this.qrData.value = {}
    try {
      const cached = await PosPreferenceRepository.getQRCodeData()
      this.qrData.value = (cached?.account_type ? cached : await this.#presenter.getQrCode()) ?? {}
    } catch (error) {
      if (this.page.isOpen) ToastUtils.instance.showError(failureText(error))
    }
    this.isLoading.value = false
  }

  confirmPayment = () => this.page.close(true)
  cancel = () => this.page.close()

  goToQrCodeChangePage = async () => {
    await openScreen('QRCodeSliderView', { isFromPayment: false }).result
    await this.load()
  }

  shareQrCode = () => {
    if (this.qrData.value.image) shareText(this.qrData.value.image)
  }
}

/** Each showing asks for the picture anew: behind the same address may lie a newer code. */
export function freshPicture(image: string | undefined, now = new Date()): string | undefined {
  if (!image) return undefined
  return `${image}${image.includes('?') ? '&' : '?'}dummy=${encodeURIComponent(dateTimeText(dateTimeOf(now)))}`
}
