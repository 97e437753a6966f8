import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { withQuery } from '../../../common/api/form_and_query'
import { realText } from '../../../common/api/json_text'
import { bengaliDigits } from '../../../common/formats/amounts'
import { dateTimeOf, dateTimeText } from '../../../common/formats/dates'
import { Loaded, tellAndShow } from '../../../common/ui/loaded'
import { shareText } from '../../../platform/share'
import type { OwnCode } from './own_code'
import { OwnCodeRepository } from './own_code_repository'

/**
 * The state of the page for payments by the shop's QR code: the customer scans it, and the owner confirms the
 * payment.
 */
export class OwnCodeState {
  readonly code: Loaded<OwnCode>
  /** For example ৳১৫০.০. */
  readonly amount: string

  constructor(
    private readonly page: Handle<boolean>,
    amount: number,
  ) {
    this.amount = `৳${bengaliDigits(realText(amount))}`
    // If the code can't be loaded, the page still shows the amount.
    this.code = new Loaded(page, () => new OwnCodeRepository().getQrCode(), tellAndShow({}))
  }

  confirmPayment = () => this.page.close(true)
  cancel = () => this.page.close()

  goToQrCodeChangePage = async () => {
    await openScreen('QRCodeSliderView', { isFromPayment: false }).result
    await this.code.clearAndReload()
  }

  shareQrCode = () => {
    const image = this.code.value.value?.image
    if (image) void shareText(image)
  }
}

/** Adds the time to the address, since a new code can have the same address as the cached picture. */
export function freshPicture(image: string | undefined): string | undefined {
  return image && withQuery(image, { dummy: dateTimeText(dateTimeOf(new Date())) })
}
