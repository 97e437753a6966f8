import { signal } from '@preact/signals'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { Picture } from '../../../platform/pictures'
import type { FieldDescription } from '../data/field_description'
import { SectionRepository } from '../data/section_repository'
import type { SectionParts } from './section_parts'

/** The picture of a paper. It is uploaded as soon as it is picked. */
export class DocumentState {
  readonly picture = signal<Picture | undefined>(undefined)
  /** The upload under way. */
  upload: Promise<void> | undefined
  /** Whether a picture has been sent since the section was opened. One whose answer got lost has arrived all the same. */
  isSent = false
  /** The last one that got through. */
  #arrived: Picture | undefined

  constructor(
    readonly item: FieldDescription,
    private readonly parts: SectionParts,
  ) {}

  /** A picture that doesn't get through gives way to the last one that did: nobody may take it for sent. */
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
      this.parts.failures.ofQuestion(error)
    }
    if (this.upload === upload) this.upload = undefined
  }

  /** One after the other: the back-end keeps the one that comes last. */
  async #send(picture: Picture, earlier: Promise<void> | undefined) {
    await earlier?.catch(() => undefined)
    await new SectionRepository().uploadDocument(this.parts.reference, this.item.id, picture)
  }
}
