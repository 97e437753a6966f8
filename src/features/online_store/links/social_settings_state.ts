import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { WebStoreRepository } from '../data/web_store_repository'
import type { WebStoreSocialSettings } from '../data/web_store_theme'
import { tellRefusal } from '../tell_refusal'

export type SocialLink = keyof WebStoreSocialSettings

/** Where else customers find the shop. */
export class SocialSettingsState {
  readonly links: Loaded<Partial<WebStoreSocialSettings>>
  readonly #repository = new WebStoreRepository()
  readonly #change = new OneChange({ onFailure: tellRefusal })

  constructor(page: Handle) {
    const ask = async () => (await this.#repository.getWebStoreSocialSettings()) ?? {}
    this.links = new Loaded(page, ask)
  }

  /** Gives whether it was saved. The text goes out as it was typed, also an empty one. */
  async save(link: SocialLink, text: string): Promise<boolean> {
    const isSaved = await this.#change.make(async () => {
      await this.#repository.setWebStoreSocialSettings({ [link]: text })
      this.links.value.value = { ...this.links.value.peek(), [link]: text }
    })
    // Also after a failure: the answer alone may have got lost.
    void this.links.load()
    if (!isSaved) return false
    ToastUtils.instance.showSuccess('Social Settings Saved!')
    return true
  }
}
