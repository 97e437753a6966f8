import { signal } from '@preact/signals'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { Picture } from '../../../platform/pictures'
import type { FieldDescription } from '../data/field_description'
import { SectionRepository } from '../data/section_repository'
import type { SectionParts } from './section_parts'

/** The state of a document's picture, which is uploaded as soon as it is picked. */
export class DocumentState {
  readonly picture = signal<Picture | undefined>(undefined)
  /** The upload in progress. */
  upload: Promise<void> | undefined
  /** True if a picture was sent since the section was opened, even if the reply got lost. */
  isSent = false
  /** The last picture that was uploaded successfully. */
  #arrived: Picture | undefined

  constructor(
    readonly item: FieldDescription,
    private readonly parts: SectionParts,
  ) {}

  /**
   * Picks and uploads a picture. If that fails, the last uploaded picture is shown again, so that the owner
   * doesn't take the new one for sent.
   */
  pick = async () => {
    const picture = await new PlatformConnection().selectImage()
    if (!picture || !this.parts.page.isOpen) return
    this.picture.value = picture
    const upload = this.#send(picture, this.upload)
    this.upload = upload
    this.isSent = true
    try {
      await upload
      this.#arrived = picture
      this.parts.answers.enterPicture(this.item, picture.path)
    } catch (error) {
      if (this.picture.peek() === picture) this.picture.value = this.#arrived
      this.parts.failures.show(error)
    }
    if (this.upload === upload) this.upload = undefined
  }

  /** Uploads one picture after the other, since the back-end keeps the last one that arrives. */
  async #send(picture: Picture, earlier: Promise<void> | undefined) {
    await earlier?.catch(() => undefined)
    await new SectionRepository().uploadDocument(this.parts.reference, this.item.id, picture)
  }
}
