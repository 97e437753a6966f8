import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { Banner } from '../data/banner'
import { StoreRepository } from '../data/store_repository'

/** The state of the list of banners. */
export class BannerListState {
  readonly banners: Loaded<readonly Banner[]>

  constructor(private readonly page: Handle<'Refresh'>) {
    this.banners = new Loaded(page, () => new StoreRepository().getBanners())
  }

  add = () => this.edit({ isPublished: 0 })

  edit = async (banner: Banner) => {
    const known = this.banners.value.peek() ?? []
    const result = await openScreen('BannerSingleItemEditView', { banner, known }).result
    if (result === 'saved') this.page.close('Refresh')
    if (result === 'may be saved') await this.banners.clearAndReload()
  }
}
