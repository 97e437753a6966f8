import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import type { BannerPicture, StockPicture } from '../data/banner'
import { StoreRepository } from '../data/store_repository'

/** The stock of banner pictures, and the way to the shop's own. */
export class BannerPicturesState {
  readonly images: Loaded<readonly StockPicture[]>
  /** Only what was tapped here is handed back. */
  readonly tapped = signal<StockPicture | undefined>(undefined)

  constructor(
    private readonly page: Handle<BannerPicture>,
    private readonly bannerId: number | undefined,
  ) {
    this.images = new Loaded(page, () => new StoreRepository().getStockPictures())
  }

  isSelected(image: StockPicture): boolean {
    const tapped = this.tapped.value
    return tapped ? image === tapped : this.bannerId !== undefined && image.id === this.bannerId
  }

  pickOwnImage = async () => {
    const image = await new PlatformConnection().selectImage()
    if (image) this.page.close({ image })
  }

  save = () => this.page.close(this.tapped.peek())
}
