import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import type { DefaultBanner, StockBanner } from '../data/web_store_banner'
import { WebStoreRepository } from '../data/web_store_repository'

/** The stock of banner pictures, and the way to the shop's own. */
export class BannerImageListState {
  readonly images: Loaded<readonly StockBanner[]>
  /** Only what was tapped here is handed back. */
  readonly tapped = signal<StockBanner | undefined>(undefined)

  constructor(
    private readonly page: Handle<DefaultBanner>,
    private readonly bannerId: number | undefined,
  ) {
    this.images = new Loaded(page, () => new WebStoreRepository().getBannerImageList())
  }

  isSelected(image: StockBanner): boolean {
    const tapped = this.tapped.value
    return tapped ? image === tapped : this.bannerId !== undefined && image.id === this.bannerId
  }

  pickOwnImage = async () => {
    const image = await new PlatformConnection().selectImage()
    if (image) this.page.close({ image })
  }

  save = () => this.page.close(this.tapped.peek())
}
