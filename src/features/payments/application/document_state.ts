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

  constructor(
    readonly item: FieldDescription,
    private readonly parts: SectionParts,
  ) {}

  pick = async () => {
    const { page, answers, failures } = this.parts
    const picture = await new PlatformConnection().selectImage()
    if (!picture || !page.isOpen) return
    this.picture.value = picture
    answers.enterPicture(this.item, picture.path)
    const upload = this.#send(picture, this.upload)
    this.upload = upload
    await upload.catch(failures.ofEntry)
    if (this.upload === upload) this.upload = undefined
  }

  /** One after the other: the back-end keeps the one that comes last. */
  async #send(picture: Picture, earlier: Promise<void> | undefined) {
    await earlier?.catch(() => undefined)
    await new SectionRepository().uploadDocument(this.parts.reference, this.item.id, picture)
  }
}
