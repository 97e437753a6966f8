import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { OneChange } from '../../../common/ui/one_change'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { WebStoreBanner } from '../data/web_store_banner'
import { WebStoreRepository } from '../data/web_store_repository'

/** One banner. What is changed is changed in the list's own record, saved or not. */
export class BannerSingleItemEditState {
  readonly banner
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly record: WebStoreBanner,
  ) {
    this.banner = signal(record)
  }

  edit(change: WebStoreBanner) {
    this.banner.value = { ...Object.assign(this.record, change) }
  }

  togglePublished = () => this.edit({ isPublished: this.record.isPublished === 1 ? 0 : 1 })

  pickImage = async () => {
    const picked = await openScreen('BannerImageListView', { bannerId: this.record.bannerId }).result
    if (!picked) return
    if ('image' in picked) this.edit({ image: picked.image, imageLink: undefined })
    else this.edit({ bannerId: picked.id, imageLink: picked.imageLink, image: undefined })
  }

  save = async () => {
    if (this.record.bannerId === undefined && !this.record.image) {
      ToastUtils.instance.showError('Select A Banner Image')
      return
    }
    if (!(await this.#change.make(() => new WebStoreRepository().updateBannerInfo(this.record)))) return
    ToastUtils.instance.showSuccess('Successfully Updated')
    this.page.close(true)
  }
}
