import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import type { Picture } from '../../../../platform/pictures'
import type { FormItems } from '../../data_layer/form_items'
import { MefInfoRepo, type SectionReference } from '../../data_layer/mef_info_repo'
import type { PaymentFailures } from '../../util/payment_failures'
import type { Answers } from './answers'

/** The picture of a paper. It is uploaded as soon as it is picked. */
export class DocumentState {
  readonly picture = signal<Picture | undefined>(undefined)
  /** The upload under way. */
  upload: Promise<void> | undefined

  constructor(
    private readonly page: Handle<true>,
    readonly item: FormItems,
    private readonly answers: Answers,
    private readonly section: SectionReference,
    private readonly failures: PaymentFailures,
  ) {}

  pick = async () => {
    const picture = await new PlatformConnection().selectImage()
    if (!picture || !this.page.isOpen) return
    this.picture.value = picture
    this.answers.enterPicture(this.item, picture.path)
    const upload = this.#send(picture, this.upload)
    this.upload = upload
    await upload.catch(this.failures.ofEntry)
    if (this.upload === upload) this.upload = undefined
  }

  /** One after the other: the back-end keeps the one that comes last. */
  async #send(picture: Picture, earlier: Promise<void> | undefined) {
    await earlier?.catch(() => undefined)
    await new MefInfoRepo().postDocumentUpload(this.section, this.item.id, picture)
  }
}
