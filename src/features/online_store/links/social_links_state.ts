import type { Handle } from '../../../app/page_stack'
import { Loaded, orEmptyForm } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { SocialLinks } from '../data/social_links'
import { StoreRepository } from '../data/store_repository'
import { tellRefusal } from '../tell_refusal'

export type SocialLink = keyof SocialLinks

/** Where else customers find the shop. */
export class SocialLinksState {
  readonly links: Loaded<Partial<SocialLinks>>
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange({ onFailure: tellRefusal })

  constructor(page: Handle) {
    const ask = async () => (await this.#repository.getSocialLinks()) ?? {}
    this.links = new Loaded(page, ask, orEmptyForm({}))
  }

  /** Gives whether it was saved. The text goes out as it was typed, also an empty one. */
  async save(link: SocialLink, text: string): Promise<boolean> {
    const isSaved = await this.#change.make(async () => {
      await this.#repository.saveSocialLinks({ [link]: text })
      this.links.value.value = { ...this.links.value.peek(), [link]: text }
    })
    // Also after a failure: the answer alone may have got lost.
    void this.links.load()
    if (!isSaved) return false
    toasts.showSuccess('Social Settings Saved!')
    return true
  }
}
