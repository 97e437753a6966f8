import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure } from '../../../common/ui/toasts/toasts'
import type { Picture } from '../../../platform/pictures'
import type { CodeUploadHelp } from './own_code'
import { OwnCodeRepository } from './own_code_repository'

/** The state of the page that uploads a QR code for the shop's own wallet. */
export class CodeUploadState {
  readonly data: Loaded<CodeUploadHelp>
  readonly accountTypes = computed(() => this.data.value.value?.account_types ?? [])
  /** The Bengali name of the selected account type. */
  readonly selectedType = signal('বিকাশ')
  readonly picture = signal<Picture | undefined>(undefined)
  readonly #repository = new OwnCodeRepository()
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly isFromPayment: boolean,
  ) {
    this.data = new Loaded(page, () => this.#repository.getUploadHelp(), {
      onFailure(error) {
        showFailure(error)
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

  /**
   * Uploads the code and closes the page. During a payment, the page closes before the new code has been read
   * back. Otherwise it closes afterwards, since the page below shows the code.
   */
  save = async () => {
    const picture = this.picture.peek()
    if (!picture) return
    const type = this.accountTypes.peek().findLast(({ bn }) => bn === this.selectedType.peek())
    const isSaved = await this.#change.run(async () => {
      await this.#repository.postQRCode(type?.en, picture)
      if (!this.isFromPayment) await this.#repository.renewQrCode()
    })
    if (!isSaved) return
    this.page.close(this.isFromPayment)
    if (this.isFromPayment) await this.#repository.renewQrCode().catch(console.error)
  }
}
