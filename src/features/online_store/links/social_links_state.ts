import type { Handle } from '../../../app/page_stack'
import { Refusal } from '../../../common/api/api_failure'
import { Loaded } from '../../../common/ui/loaded'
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
    this.links = new Loaded<Partial<SocialLinks>>(page, ask, { onFailure: noneIfRefused })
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

/**
 * The back-end refuses to answer for a shop that never had links. After any other failure there may be some, and the owner
 * would erase them with an empty form. No toast tells of it: after a save, it would follow "Saved!".
 */
function noneIfRefused(error: unknown) {
  if (error instanceof Refusal) return {}
  console.error(error)
  return undefined
}
