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

  edit = async (banner: WebStoreBanner) => {
    const result = await openScreen('BannerSingleItemEditView', { banner }).result
    if (result === 'saved') this.page.close('Refresh')
    if (result === 'may be saved') await this.banners.loadAnew()
  }
}
