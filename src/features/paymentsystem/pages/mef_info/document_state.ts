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
  /** Ends when all that was picked so far is through. */
  uploaded: Promise<void> = Promise.resolve()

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
    // One after the other: the back-end keeps the one that comes last.
    this.uploaded = this.uploaded
      .then(() => new MefInfoRepo().postDocumentUpload(this.section, this.item.id, picture))
      .catch(this.failures.ofEntry)
  }
}
