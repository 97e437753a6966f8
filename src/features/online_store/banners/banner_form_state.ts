import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { ScreenPage } from '../../../app/screens'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import { OneChange } from '../../../common/ui/one_change'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import type { Banner, BannerPicture } from '../data/banner'
import { StoreRepository } from '../data/store_repository'

/** The state of the form for a banner. */
export class BannerFormState {
  readonly banner
  /** The picture in the form: the newly picked one, otherwise the saved one. */
  readonly picture = computed((): BannerPicture | undefined => {
    const { picked, imageLink } = this.banner.value
    return picked ?? (imageLink ? { imageLink } : undefined)
  })
  readonly #form = new FieldForm()
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange()
  /** Keeps a banner from being added twice: it can't be deleted, and a store has room for only five. */
  readonly #saving = new SafeRepeat(
    (banner: Banner, id: number | undefined) =>
      this.#repository.saveBanner({ ...banner, id: banner.id ?? id }),
    async banner => banner.id ?? (await this.#repository.findAddedBanner(banner, this.known))?.id,
  )
  #result: 'may be saved' | undefined

  constructor(
    private readonly page: ScreenPage<'BannerSingleItemEditView'>,
    banner: Banner,
    /** All banners that the store had when the form was opened. */
    private readonly known: readonly Banner[],
  ) {
    this.banner = signal(banner)
    askBeforeLeaving(page, this.#form, () => page.close(this.#result))
  }

  edit(change: Banner) {
    this.banner.value = { ...this.banner.peek(), ...change }
    this.#form.touch()
  }

  togglePublished = () => this.edit({ isPublished: this.banner.peek().isPublished === 1 ? 0 : 1 })

  pickImage = async () => {
    const { picked: former, bannerId } = this.banner.peek()
    const shown = former ? former.id : bannerId
    const picked = await openScreen('BannerImageListView', { bannerId: shown }).result
    if (picked) this.edit({ picked })
  }

  save = async () => {
    if (!this.picture.peek()) {
      toasts.showError('Select A Banner Image')
      return
    }
    if (!(await this.#change.run(() => this.#saving.make(this.banner.peek()), this.#fail))) return
    toasts.showSuccess('Successfully Updated')
    this.page.close('saved')
  }

  #fail = (error: unknown) => {
    showFailure(error)
    if (mayHaveSucceeded(error)) this.#result = 'may be saved'
  }
}
