import type { Handle } from '../../../app/page_stack'
import { Refusal } from '../../../common/api/api_failure'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { SocialLinks } from '../data/social_links'
import { StoreRepository } from '../data/store_repository'
import { tellRefusal } from '../tell_refusal'

export type SocialLink = keyof SocialLinks

/** The state of the page with the shop's links to social media. */
export class SocialLinksState {
  readonly links: Loaded<Partial<SocialLinks>>
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange({ onFailure: tellRefusal })

  constructor(page: Handle) {
    const ask = async () => (await this.#repository.getSocialLinks()) ?? {}
    this.links = new Loaded<Partial<SocialLinks>>(page, ask, { onFailure: noneIfRefused })
  }

  /** Saves a link as it was typed, even if it is empty. Returns true if it was saved. */
  async save(link: SocialLink, text: string): Promise<boolean> {
    const isSaved = await this.#change.run(async () => {
      await this.#repository.saveSocialLinks({ [link]: text })
      this.links.value.value = { ...this.links.value.peek(), [link]: text }
    })
    // Reloads even after a failure: the link may be saved, and only the reply lost.
    void this.links.load()
    if (!isSaved) return false
    toasts.showSuccess('Social Settings Saved!')
    return true
  }
}

/**
 * Returns empty links after a refusal, which is the back-end's reply for a shop that never had any. After any
 * other failure the shop may have links, and saving an empty form would erase them. There is no toast for the
 * failure: after a save, it would follow the toast "Saved!".
 */
function noneIfRefused(error: unknown) {
  if (error instanceof Refusal) return {}
  console.error(error)
  return undefined
}
