import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import type { QRCodeSliderData } from '../../data_layer/order_journey/qr_data'
import { QRCodePresenter } from './qr_code_presenter'

/** A new QR code for the shop's own wallet: its kind of account and its picture. */
export class QRCodeSliderState {
  readonly isLoading = signal(true)
  readonly data = signal<QRCodeSliderData>({})
  readonly accountTypes = computed(() => this.data.value.account_types ?? [])
  /** The Bengali name, as the list shows it. */
  readonly selectedType = signal('বিকাশ')
  readonly picture = signal<Picture | undefined>(undefined)
  readonly #presenter = new QRCodePresenter()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly isFromPayment: boolean,
  ) {}

  /** Without a network the page goes on loading, and its view offers to try again. */
  load = async () => {
    this.isLoading.value = true
    try {
      this.data.value = await this.#presenter.getQrCodeSliderData()
      this.isLoading.value = false
    } catch (error) {
      const message = failureText(error)
      if (message === Constants.internetError || !this.page.isOpen) return
      ToastUtils.instance.showError(message)
      this.page.close()
    }
  }

  pickImage = async () => {
    this.picture.value = (await new PlatformConnection().selectImage()) ?? this.picture.value
  }

  removeImage = () => {
    this.picture.value = undefined
  }

  /** The payment goes on at once; the collection page waits until it can show the new code. */
  save = async () => {
    const picture = this.picture.value
    if (!picture || this.isLoading.value) return
    this.isLoading.value = true
    const type = this.accountTypes.value.findLast(({ bn }) => bn === this.selectedType.value)
    try {
      await this.#presenter.postQRCode(type?.en, picture)
      const newCode = this.#presenter.getQrCode()
      if (this.isFromPayment) this.page.close(true)
      await newCode
      this.page.close(false)
    } catch (error) {
      this.isLoading.value = false
      if (this.page.isOpen) ToastUtils.instance.showError(failureText(error))
    }
  }
}
