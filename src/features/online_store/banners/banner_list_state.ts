import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { WebStoreBanner } from '../data/web_store_banner'
import { WebStoreRepository } from '../data/web_store_repository'

/** The banners of the store's home page. */
export class BannerListState {
  readonly banners: Loaded<readonly WebStoreBanner[]>

  constructor(private readonly page: Handle<'Refresh'>) {
    this.banners = new Loaded(page, () => new WebStoreRepository().getBannerList())
  }

  add = () => this.edit({ isPublished: 0 })

  /** What was changed and not saved is still shown here, until the list is opened anew. */
  edit = async (banner: WebStoreBanner) => {
    if (await openScreen('BannerSingleItemEditView', { banner }).result) this.page.close('Refresh')
    else this.banners.value.value = [...(this.banners.value.peek() ?? [])]
  }
}
