import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import type { BannerPicture, StockPicture } from '../data/banner'
import { StoreRepository } from '../data/store_repository'

/** The state of the page on which the owner picks a banner's picture, from the stock or from the phone. */
export class BannerPicturesState {
  readonly images: Loaded<readonly StockPicture[]>
  /** The picture that was tapped. Only this one is returned, not the one that the banner had before. */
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
