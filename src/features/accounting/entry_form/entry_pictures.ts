import { signal } from '@preact/signals'
import { ApiFailure } from '../../../common/api/api_failure'
import type { Fields } from '../../../common/api/form_and_query'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { FieldForm } from '../../../common/ui/form/field_form'
import { toasts } from '../../../common/ui/toasts/toasts'
import { fetchPicture, type Picture } from '../../../platform/pictures'

const maxPictures = 2

/** The photos of an entry. A change replaces all of them at the back-end, so stored photos are sent again. */
export class EntryPictures {
  readonly list = signal<readonly EntryPicture[]>([])

  constructor(
    private readonly form: Pick<FieldForm, 'touch'>,
    stored: readonly string[] = [],
  ) {
    this.list.value = stored.map(address => new StoredPicture(address))
  }

  add = async () => {
    if (this.#isFull()) return
    const picture = await new PlatformConnection().selectImage()
    if (picture && !this.#isFull()) this.#set([...this.list.peek(), new PickedPicture(picture)])
  }

  remove = (picture: EntryPicture) => {
    this.#set(this.list.peek().filter(other => other !== picture))
  }

  /**
   * Returns the photos as fields of a request. Waits until all of them are loaded, and throws
   * if one can't be.
   */
  async fields(): Promise<Fields> {
    const pictures = await Promise.all(this.list.peek().map(picture => picture.get()))
    return Object.fromEntries(
      pictures.map((picture, index) => [
        `attachments[${index}]`,
        { ...picture, name: `attachment-${index}.jpg` },
      ]),
    )
  }

  #set(pictures: readonly EntryPicture[]) {
    this.list.value = pictures
    this.form.touch()
  }

  #isFull() {
    const isFull = this.list.peek().length >= maxPictures
    if (isFull) toasts.showSnackBar(' ২ টার বেশি ছবি দেওয়া যাবে না। ')
    return isFull
  }
}

interface EntryPicture {
  /** Undefined until the picture is loaded. */
  readonly shown: { readonly value: Picture | undefined }
  get(): Promise<Picture>
}

class PickedPicture implements EntryPicture {
  readonly shown

  constructor(readonly picture: Picture) {
    this.shown = { value: picture }
  }

  get = async () => this.picture
}

/**
 * A picture from the back-end. It is loaded once, for its thumbnail and for the upload, and again only
 * after a failure.
 */
class StoredPicture implements EntryPicture {
  readonly shown = signal<Picture | undefined>(undefined)
  #fetching: Promise<Picture> | undefined

  constructor(private readonly address: string) {
    this.get().catch(() => undefined)
  }

  get = () => {
    this.#fetching ??= this.#fetch()
    return this.#fetching
  }

  async #fetch() {
    try {
      this.shown.value = await fetchPicture(this.address)
      return this.shown.value
    } catch (cause) {
      this.#fetching = undefined
      throw new ApiFailure('Something went wrong', { cause })
    }
  }
}
