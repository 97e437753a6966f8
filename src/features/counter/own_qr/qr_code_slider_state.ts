import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { Constants } from '../../../common/formats/constants'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import { tellFailure } from '../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../platform/pictures'
import { QRCodeRepository } from './qr_code_repository'
import type { QRCodeSliderData } from './qr_data'

/** A new QR code for the shop's own wallet: its kind of account and its picture. */
export class QRCodeSliderState {
  readonly data: Loaded<QRCodeSliderData>
  readonly accountTypes = computed(() => this.data.value.value?.account_types ?? [])
  /** The Bengali name, as the list shows it. */
  readonly selectedType = signal('বিকাশ')
  readonly picture = signal<Picture | undefined>(undefined)
  readonly isSaving = signal(false)
  readonly #repository = new QRCodeRepository()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly isFromPayment: boolean,
  ) {
    this.data = new Loaded(page, fetchSliderData, {
      onFailure(error) {
        tellFailure(error)
        page.close()
      },
    })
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
    if (!picture || this.isSaving.value) return
    this.isSaving.value = true
    const type = this.accountTypes.value.findLast(({ bn }) => bn === this.selectedType.value)
    try {
      await this.#repository.postQRCode(type?.en, picture)
      const newCode = this.#repository.renewQrCode()
      if (this.isFromPayment) this.page.close(true)
      await newCode
      this.page.close(false)
    } catch (error) {
      this.isSaving.value = false
      if (this.page.isOpen) tellFailure(error)
    }
  }
}

async function fetchSliderData(): Promise<QRCodeSliderData> {
  const data = await new QRCodeRepository().getQrCodeSliderData()
  if (!data) throw new ApiFailure(Constants.dataError)
  return data
}
